import type { ReactNode } from 'react';
import { KeyboardAvoidingView as BuiltInView, StatusBar, StyleSheet } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import type { AboveKeyboardProps } from './AboveKeyboard.types';
import { WithKeyboardKit } from './KeyboardKit.native';

/** Fills a modal or the rest of a screen, and gives its children the part of it that the keyboard leaves free. */
export function AboveKeyboard({
  enabled,
  usesBuiltInView,
  isKeyboardOpen = false,
  children,
}: AboveKeyboardProps): ReactNode {
  return (
    <WithKeyboardKit>
      {usesBuiltInView ? (
        <BuiltInView
          behavior="padding"
          enabled={enabled && isKeyboardOpen}
          keyboardVerticalOffset={StatusBar.currentHeight}
          style={styles.fill}
        >
          {children}
        </BuiltInView>
      ) : (
        <KeyboardAvoidingView behavior="padding" enabled={enabled} style={styles.fill}>
          {children}
        </KeyboardAvoidingView>
      )}
    </WithKeyboardKit>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
