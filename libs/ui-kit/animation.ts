import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** A browser has no animation thread, and warns when asked for one. */
export const hasNativeDriver = Platform.OS !== 'web';

/** React Native's own hook of this name is missing in the browser. */
export function useAnimatedValue(initial: number) {
  const [value] = useState(() => new Animated.Value(initial));
  return value;
}
