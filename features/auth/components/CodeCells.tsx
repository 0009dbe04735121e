import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import type { Hint } from '../hints';

const BLINK_MS = 530;

interface CodeCellsProps {
  value: string;
  cellCount: number;
  hint: Hint;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
}

/**
 * One text field drawn as a row of cells. The field lies unseen under them, and the empty cells let touches through,
 * so that the system's own paste menu works. A filled cell takes the touch, and entry goes on from there.
 */
export function CodeCells({ value, cellCount, hint, onChangeText, onSubmit }: CodeCellsProps) {
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const isComplete = value.length === cellCount;
  const isEmpty = value === '';
  const focusedCell = isFocused ? Math.min(value.length, cellCount - 1) : null;

  useEffect(() => {
    if (isComplete) field.current?.blur();
    else if (isEmpty) field.current?.focus(); // ready for the code that a resend brings
  }, [isComplete, isEmpty]);

  function goOnFrom(index: number) {
    onChangeText(value.slice(0, index));
    field.current?.focus();
  }

  return (
    <View style={styles.row}>
      <TextInput
        ref={field}
        aria-label="OTP"
        aria-invalid={hint.type === Strings.ERROR}
        value={value}
        maxLength={cellCount}
        inputMode="numeric"
        autoComplete="one-time-code"
        keyboardAppearance="dark"
        autoFocus
        caretHidden
        blurOnSubmit={false}
        style={styles.field}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmit}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
      {Array.from({ length: cellCount }, (_, index) => {
        const digit = value[index];
        const hasFocus = index === focusedCell;
        const border = hasFocus
          ? { borderWidth: 2, borderColor: hint.activeOutlineColor }
          : { borderWidth: 1, borderColor: hint.outlineColor };
        return (
          <Pressable
            key={index}
            role="button"
            aria-hidden={!digit}
            aria-label={`Digit ${index + 1}: ${digit}`}
            tabIndex={-1}
            style={[styles.cell, !digit && styles.empty]}
            onPress={() => goOnFrom(index)}
          >
            {digit ? <Text style={styles.digit}>{digit}</Text> : hasFocus && <Cursor />}
            <View style={[styles.outline, border]} />
          </Pressable>
        );
      })}
    </View>
  );
}

function Cursor() {
  const [isLit, setLit] = useState(true);
  useEffect(() => {
    const timer = setInterval(() => setLit((wasLit) => !wasLit), BLINK_MS);
    return () => clearInterval(timer);
  }, []);
  return isLit && <View style={styles.cursor} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, width: '100%', maxWidth: 360, alignSelf: 'center' },
  field: {
    position: 'absolute',
    inset: 0,
    // iOS sends no touches to a view that is wholly transparent, and its browser zooms in on smaller type.
    opacity: 0.02,
    fontSize: 16,
    color: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  cell: {
    flex: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.whiteOpacity.white10,
  },
  // A layer of its own: a thicker border would make its cell, and with it the row, grow.
  outline: { position: 'absolute', inset: 0, borderRadius: 12 },
  empty: { pointerEvents: 'none' },
  digit: { ...typography.title1, color: colors.base.white },
  cursor: { width: 2, height: 22, borderRadius: 1, backgroundColor: colors.base.white },
});
