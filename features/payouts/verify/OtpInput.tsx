import { useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { editCode } from './editCode';

const { base, error, whiteOpacity } = theme.colors;

export const OTP_INPUT_BOX_COUNT = 6;

interface OtpInputProps {
  value: string;
  setValue: (value: string) => void;
  isError: boolean;
}

/** A row of boxes, one for each character of the code. */
export function OtpInput({ value, setValue, isError }: OtpInputProps) {
  const boxes = useRef<(TextInput | null)[]>([]);

  function edit(box: number, text: string) {
    const [next, goOnFrom] = editCode(value, box, text, OTP_INPUT_BOX_COUNT);
    setValue(next);
    if (goOnFrom !== undefined && goOnFrom !== box) boxes.current[goOnFrom]?.focus();
  }

  return (
    <View style={styles.row}>
      {Array.from({ length: OTP_INPUT_BOX_COUNT }, (_, box) => (
        <TextInput
          key={box}
          ref={(field) => {
            boxes.current[box] = field;
          }}
          aria-label={`Digit ${box + 1}`}
          aria-invalid={isError}
          autoFocus={box === 0}
          value={value[box] ?? ''}
          maxLength={OTP_INPUT_BOX_COUNT}
          // A digit typed into a full box takes the old one's place.
          selectTextOnFocus
          inputMode="numeric"
          textContentType="oneTimeCode"
          autoComplete="off"
          importantForAutofill="no"
          keyboardAppearance="dark"
          cursorColor={base.white}
          style={[styles.box, isError && styles.wrong]}
          onChangeText={(text) => edit(box, text)}
          onKeyPress={({ nativeEvent: { key } }) => {
            // Later, as a browser would delete from the box that has the focus by then.
            if (key === 'Backspace' && box > 0) setTimeout(() => boxes.current[box - 1]?.focus());
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, width: '100%' },
  box: {
    ...typography.title1,
    // With a line height, iOS sets a single line too low.
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    maxWidth: 52,
    height: 52,
    padding: 0,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: whiteOpacity.borders,
    borderRadius: 12,
    backgroundColor: whiteOpacity.inputField,
    color: base.white,
  },
  wrong: { borderColor: error.light400 },
});
