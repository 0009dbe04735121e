import { Keyboard, type KeyboardEvent } from 'react-native';
import type { KeyboardKit } from './contract';

export const keyboard: KeyboardKit = {
  isVisible: () => Keyboard.isVisible(),
  dismiss: () => Keyboard.dismiss(),
  onChange(listener) {
    const shown = (event: KeyboardEvent) => listener({ isOpen: true, height: event.endCoordinates.height });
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
