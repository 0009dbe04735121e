import { useLayoutEffect, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  KeyboardContext,
  KeyboardProvider as KitProvider,
  useKeyboardContext,
  useKeyboardController,
} from 'react-native-keyboard-controller';
import { create } from 'zustand';

// The keyboard kit brings the whole animation kit with it, which weighs as much as React Native itself. Its native view
// watches the window, not its children, so it can come late and beside the app; its context is handed across.

const useKit = create<{ isWanted: boolean; context?: ReturnType<typeof useKeyboardContext> }>(() => ({
  isWanted: false,
}));

/** Loads the kit ahead of its first use. */
export const startKeyboardKit = (): void => useKit.setState({ isWanted: true });

const usePaused = create(() => false);

/** Leaves the keyboard to the system meanwhile, for an outside kit that draws text fields into our window. */
export function usePauseKeyboardHandling(isPaused: boolean): void {
  useLayoutEffect(() => {
    if (!isPaused) return undefined;
    usePaused.setState(true);
    return () => usePaused.setState(false);
  }, [isPaused]);
}

export function KeyboardProvider({ children }: PropsWithChildren): ReactNode {
  const isWanted = useKit((kit) => kit.isWanted);
  return (
    <>
      {children}
      {isWanted && (
        <View style={styles.aside}>
          <KitProvider>
            <ContextReader />
          </KitProvider>
        </View>
      )}
    </>
  );
}

function ContextReader() {
  const context = useKeyboardContext();
  useLayoutEffect(() => useKit.setState({ context }), [context]);

  const { setEnabled } = useKeyboardController();
  const isPaused = usePaused();
  useLayoutEffect(() => setEnabled(!isPaused), [setEnabled, isPaused]);
  return null;
}

/** Goes around each view or hook of the kit. Where the kit is still to start, the children follow in the same frame. */
export function WithKeyboardKit({ children }: PropsWithChildren): ReactNode {
  const context = useKit((kit) => kit.context);
  useLayoutEffect(startKeyboardKit, []);
  return context && <KeyboardContext value={context}>{children}</KeyboardContext>;
}

const styles = StyleSheet.create({ aside: { position: 'absolute', width: 0, height: 0 } });
