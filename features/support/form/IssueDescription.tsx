import { StyleSheet, Text, View } from 'react-native';
import { fontStyles } from '@/constants/fontStyles';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { useSpoken } from '@/platform/views/useSpoken';
import { TavunTextInput } from '@/ui/TavunTextInput';
import { fieldStyles } from './fieldStyles';
import type { SupportFieldProps } from './useSupportForm';

const { error, grey } = theme.colors;

/** The largest `maxLength` that Android takes. */
const NO_LIMIT = 2 ** 31 - 1;

export function IssueDescription({ field, formState, handleFormChange }: SupportFieldProps) {
  const { issueDescription, isDescriptionTooShort } = formState;
  const count = issueDescription.length;
  const limit = field.config.character_limit || NO_LIMIT;
  const isFull = count >= limit;
  const isAlarmed = isDescriptionTooShort || isFull;
  const complaint =
    isAlarmed && (isFull ? `Max limit: ${limit} characters` : Strings.PLEASE_TELL_US_ABOUT_YOUR_ISSUE);
  const spoken = useSpoken(complaint);
  const alarm = isAlarmed ? error.light400 : undefined;

  function handleChange(text: string) {
    if (text !== '') handleFormChange('isDescriptionTooShort', false);
    handleFormChange('issueDescription', text);
  }

  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.title}>{field.label}</Text>
      <TavunTextInput
        label={Strings.DESCRIBE_ISSUE}
        value={issueDescription}
        onChangeText={handleChange}
        maxLength={limit}
        multiline
        returnKeyType="done"
        blurOnSubmit
        containerStyle={styles.box}
        outlineColor={alarm}
        activeOutlineColor={alarm}
      >
        <View style={styles.line}>
          <Text {...spoken} style={[styles.warning, { color: error.light400 }]}>
            {complaint}
          </Text>
          <Text style={[styles.count, { color: alarm ?? grey.placeholder }]}>
            {limit === NO_LIMIT ? count : `${count}/${limit}`}
          </Text>
        </View>
      </TavunTextInput>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 95 },
  line: { flexDirection: 'row', gap: 12, marginTop: 6 },
  warning: { ...fontStyles.label3, flex: 1, minHeight: fontStyles.label3.lineHeight },
  count: fontStyles.label3,
});
