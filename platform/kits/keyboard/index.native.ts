import { Keyboard, Platform, type KeyboardEvent, type KeyboardMetrics } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { KeyboardKit, KeyboardState } from './contract';

// Android leaves its navigation bar out of the keyboard's height, but our window reaches under that bar.
const UNCOUNTED = Platform.OS === 'android' ? (initialWindowMetrics?.insets.bottom ?? 0) : 0;

const stateOf = (metrics: KeyboardMetrics | undefined): KeyboardState =>
  metrics ? { isOpen: true, height: metrics.height + UNCOUNTED } : { isOpen: false, height: 0 };

export const keyboard: KeyboardKit = {
  current: () => stateOf(Keyboard.metrics()),
  dismiss: () => Keyboard.dismiss(),
  onChange(listener) {
    const shown = ({ endCoordinates }: KeyboardEvent) => listener(stateOf(endCoordinates));
    const hidden = () => listener(stateOf(undefined));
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
