import type { DimensionValue } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { TavunButton } from '@/ui/TavunButton';
import { useFormState, type SupportForm } from './useSupportForm';

export function SubmitButton({ form, width }: { form: SupportForm; width: DimensionValue }) {
  const isComplete = form.isComplete(useFormState(form));
  return (
    <TavunButton
      title={Strings.SUBMIT}
      disabled={!isComplete}
      loading={form.isSending}
      backgroundColor={isComplete ? colors.primary.primary500 : undefined}
      buttonStyle={{ alignSelf: 'center', width, marginBottom: 16, borderRadius: 12 }}
      onPress={() => void form.submit()}
    />
  );
}
