import { useWindowDimensions } from 'react-native';
import { KEYBOARD_OVERLAP } from './TavunBottomSheet';
import { useKeyboardState } from './useKeyboardState';

/** The height of a `TavunBottomSheet`'s end that lies behind an open keyboard. */
export function useCoveredHeight() {
  const window = useWindowDimensions();
  return useKeyboardState().isOpen ? KEYBOARD_OVERLAP * window.height : 0;
}
