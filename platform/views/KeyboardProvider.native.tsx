import { useEffect } from 'react';
import { useKeyboardController } from 'react-native-keyboard-controller';

// Heavy, as it brings the animation kit, and yet it stands from the start. Its native view must be listening before a
// field opens the keyboard, and on iOS it warms the keyboard up by taking the focus for a moment.
export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Leaves the keyboard to the system meanwhile, for an outside kit that draws text fields into our window. */
export function usePauseKeyboardHandling(isPaused: boolean): void {
  const { setEnabled } = useKeyboardController();
  useEffect(() => {
    if (!isPaused) return undefined;
    setEnabled(false);
    return () => setEnabled(true);
  }, [isPaused, setEnabled]);
}
