import { Keyboard, Platform, type KeyboardEvent } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { KeyboardKit } from './contract';

// Android leaves its navigation bar out of the keyboard's height, but our window reaches under that bar.
const UNCOUNTED = Platform.OS === 'android' ? (initialWindowMetrics?.insets.bottom ?? 0) : 0;

export const keyboard: KeyboardKit = {
  isVisible: () => Keyboard.isVisible(),
  dismiss: () => Keyboard.dismiss(),
  onChange(listener) {
    const shown = (event: KeyboardEvent) =>
      listener({ isOpen: true, height: event.endCoordinates.height + UNCOUNTED });
    const hidden = () => listener({ isOpen: false, height: 0 });
    // Android has only the "did" events.
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', shown),
      Keyboard.addListener('keyboardDidShow', shown),
      Keyboard.addListener('keyboardWillHide', hidden),
      Keyboard.addListener('keyboardDidHide', hidden),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
