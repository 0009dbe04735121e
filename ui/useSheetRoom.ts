import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KEYBOARD_OVERLAP } from './TavunBottomSheet';
import { useKeyboardState } from './useKeyboardState';

/** What an open keyboard leaves a `TavunBottomSheet` with a field in it. */
export function useSheetRoom() {
  const window = useWindowDimensions();
  const keyboard = useKeyboardState();
  const insets = useSafeAreaInsets();
  return {
    maxHeight: window.height - keyboard.height - insets.top,
    /** The height of the panel's end that lies behind the keyboard. */
    coveredHeight: keyboard.isOpen ? KEYBOARD_OVERLAP * window.height : 0,
  };
}
