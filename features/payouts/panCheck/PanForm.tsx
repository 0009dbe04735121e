import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { TavunButton } from '@/ui/TavunButton';
import { TavunTextInput } from '@/ui/TavunTextInput';
import { fieldError } from '../fieldError';
import { panCheck, validateName, validatePanNumber } from '../fieldRules';
import { ClosablePanel } from './ClosablePanel';

interface PanDetails {
  fullName: string;
  panNumber: string;
}

interface PanFormProps {
  details: PanDetails;
  onChange: (details: PanDetails) => void;
  onClose: () => void;
  onSubmit: () => void;
}

const red = colors.error.light500;

export function PanForm({ details, onChange, onClose, onSubmit }: PanFormProps) {
  const { fullName, panNumber } = details;
  const canSubmit = validateName(fullName) && validatePanNumber(panNumber);
  return (
    <ClosablePanel onClose={onClose}>
      <ScreenCapturePrevent />
      <Text style={styles.info}>{Strings.PAN_INFO}</Text>
      <TavunTextInput
        label={Strings.ENTER_PAN_NAME}
        value={fullName}
        onChangeText={(text) => onChange({ ...details, fullName: text })}
        autoCapitalize="characters"
        helperText={fullName !== '' && !validateName(fullName) && fieldError(Strings.NAME_ONLY_LETTERS, red)}
      />
      <TavunTextInput
        label={Strings.ENTER_PAN_NUMBER}
        value={panNumber}
        onChangeText={(text) => onChange({ ...details, panNumber: text })}
        maxLength={10}
        autoCapitalize="characters"
        autoCorrect={false}
        // More than Submit takes: a number in small letters is not called wrong while it is typed.
        helperText={!panCheck(panNumber) && fieldError(Strings.PAN_NUMBER_ONLY_LETTERS, red)}
      />
      <TavunButton
        title={Strings.SUBMIT}
        disabled={!canSubmit}
        buttonHeight={40}
        buttonStyle={styles.submit}
        onPress={onSubmit}
      />
    </ClosablePanel>
  );
}

const styles = StyleSheet.create({
  info: { ...typography.body2, color: colors.whiteOpacity.white80 },
  submit: { alignSelf: 'center' },
});
