import { useEffect } from 'react';
import { useKeyboardController } from 'react-native-keyboard-controller';

/** Leaves the keyboard to the system meanwhile, for an outside kit that draws text fields into our window. */
export function usePauseKeyboardHandling(isPaused: boolean): void {
  const { setEnabled } = useKeyboardController();
  useEffect(() => {
    if (!isPaused) return undefined;
    setEnabled(false);
    return () => setEnabled(true);
  }, [isPaused, setEnabled]);
}
