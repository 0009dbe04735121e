import { useEffect, useLayoutEffect, type ContextType, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardContext, KeyboardProvider, useKeyboardContext } from 'react-native-keyboard-controller';
import { create } from 'zustand';

interface State {
  isWanted: boolean;
  /** What the kit hands to its views, once it stands. */
  value?: ContextType<typeof KeyboardContext>;
}

const useKit = create<State>(() => ({ isWanted: false }));

/** Loads the kit, which is heavy, as it brings the animation kit. Best done before a screen with a field opens. */
export const loadKeyboardKit = () => useKit.setState({ isWanted: true });

/**
 * Listens to the keyboard for the whole window, beside the app and not around it, so that it can come later. It must
 * stand before a field opens the keyboard, and on iOS it warms the keyboard up by taking the focus for a moment.
 */
export function KeyboardKit() {
  const isWanted = useKit((kit) => kit.isWanted);
  return (
    isWanted && (
      <View style={styles.window}>
        <KeyboardProvider>
          <Share />
        </KeyboardProvider>
      </View>
    )
  );
}

function Share() {
  const value = useKeyboardContext();
  useLayoutEffect(() => useKit.setState({ value }), [value]);
  return null;
}

/** Around each of the kit's views. They find it standing already, or come within the same frame. */
export function WithKeyboardKit({ children }: PropsWithChildren) {
  const value = useKit((kit) => kit.value);
  useLayoutEffect(loadKeyboardKit, []);
  return value && <KeyboardContext value={value}>{children}</KeyboardContext>;
}

/** Leaves the keyboard to the system meanwhile, for an outside kit that draws text fields into our window. */
export function usePauseKeyboardHandling(isPaused: boolean): void {
  const setEnabled = useKit(({ value }) => value?.setEnabled);
  useEffect(() => {
    if (!isPaused) return undefined;
    setEnabled?.(false);
    return () => setEnabled?.(true);
  }, [isPaused, setEnabled]);
}

const styles = StyleSheet.create({
  window: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
