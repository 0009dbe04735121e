import type { KeyboardEvent } from 'react';
import { Platform } from 'react-native';

/** Props for a Pressable that is no button: in a browser only buttons answer the space bar by themselves. */
export function pressOnSpace(onPress: () => void): object {
  if (Platform.OS !== 'web') return {};
  return {
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== ' ') return;
      event.preventDefault();
      if (!event.repeat) onPress();
    },
  };
}
