import type { DimensionValue } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { TavunButton } from '@/ui/TavunButton';
import type { SupportForm } from './useSupportForm';

export const SubmitButton = ({ form, width }: { form: SupportForm; width: DimensionValue }) => (
  <TavunButton
    title={Strings.SUBMIT}
    disabled={!form.isComplete}
    loading={form.isSending}
    backgroundColor={form.isComplete ? colors.primary.primary500 : undefined}
    buttonStyle={{ alignSelf: 'center', width, marginBottom: 16, borderRadius: 12 }}
    onPress={() => void form.submit()}
  />
);
