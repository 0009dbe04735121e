import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

/** A browser has no animation thread, and warns when asked for one. */
export const hasNativeDriver = Platform.OS !== 'web';

/** React Native's own hook of this name is missing in the browser. */
export function useAnimatedValue(initial: number) {
  const [value] = useState(() => new Animated.Value(initial));
  return value;
}

/** Goes from 0 to 1, ever slower, as its component comes up. */
export function useEntrance(duration: number) {
  const progress = useAnimatedValue(0);
  useEffect(() => {
    const entrance = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress, duration]);
  return progress;
}
