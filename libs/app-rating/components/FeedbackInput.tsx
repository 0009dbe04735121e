import { useId } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { FEEDBACK_LENGTH } from '../strings';
import { useAppRatingTheme } from '../theme';

interface FeedbackInputProps {
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  maxLength?: number;
}

export function FeedbackInput({
  placeholder,
  value,
  onChangeText,
  maxLength = FEEDBACK_LENGTH,
}: FeedbackInputProps) {
  const { colors, config, styles } = useAppRatingTheme().theme;
  const { inputContainer, textInput, textInputContent, characterCount } = styles.feedbackInput;
  const isOutlined = config?.textInputMode !== 'flat';
  const countId = useId();
  return (
    <View style={inputContainer}>
      <TextInput
        aria-label={placeholder}
        aria-describedby={countId}
        placeholder={placeholder}
        placeholderTextColor={colors.text.tertiary}
        value={value}
        onChangeText={onChangeText}
        maxLength={maxLength}
        multiline
        numberOfLines={4}
        returnKeyType="done"
        // The browser doesn't know its successor, submitBehavior.
        blurOnSubmit
        onSubmitEditing={Keyboard.dismiss}
        cursorColor={colors.text.primary}
        selectionColor={colors.text.primary}
        keyboardAppearance="dark"
        style={[
          own.field,
          { color: colors.text.primary },
          isOutlined && { borderWidth: 1, borderColor: colors.border.default },
          textInput,
          textInputContent,
        ]}
      />
      <Text id={countId} style={characterCount}>{`${value.length}/${maxLength}`}</Text>
    </View>
  );
}

const own = StyleSheet.create({
  // The browser's own focus ring would be a second outline.
  field: { padding: 16, borderRadius: 16, outlineStyle: 'solid', outlineWidth: 0 },
});
