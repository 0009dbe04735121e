import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { TavunTextInput, type InputHelperText } from '@/ui/TavunTextInput';
import { fieldError } from '../fieldError';
import { UPIProviderSuggestions } from './UPIProviderSuggestions';
import type { NewUpiAccount } from './useNewUpiAccount';

const { base, success } = theme.colors;

interface UpiAccountFieldProps {
  account: NewUpiAccount;
  suggestions: string[] | undefined;
  /** Whether the suggestions wait until the text has its "@". */
  suggestsAfterAt?: boolean;
  /** Stands under the field until something has been checked. */
  hint?: string;
  /** The colours while there is neither success nor failure to show. */
  look: Pick<InputHelperText, 'outlineColor' | 'bottomTextColor'>;
}

function helperTextOf(
  { status, holderName }: NewUpiAccount,
  { hint, look }: Pick<UpiAccountFieldProps, 'hint' | 'look'>,
): InputHelperText {
  const green = success.light400;
  switch (status) {
    case 'untouched':
      return { ...look, message: hint };
    case 'edited':
      return look;
    case 'checking':
      return { ...look, message: Strings.VERIFYING_UPI };
    case 'verified':
      return {
        message: holderName ? ` ${holderName}` : Strings.UPI_VERIFIED,
        outlineColor: green,
        bottomTextColor: green,
      };
    case 'invalid':
      return { ...look, ...fieldError(Strings.INVALID_UPI) };
  }
}

/** Offers "Verify" once the text may be an address, and "Add" once it is known to be one. */
export function UpiAccountField({
  account,
  suggestions = [],
  suggestsAfterAt = false,
  hint,
  look,
}: UpiAccountFieldProps) {
  const hasAt = account.address.includes('@');
  const [title, act] = account.status === 'verified' ? ['Add', account.add] : ['Verify', account.verify];

  return (
    <View style={styles.column}>
      <TavunTextInput
        label={Strings.ENTER_UPI_ID}
        value={account.address}
        onChangeText={account.edit}
        helperText={helperTextOf(account, { hint, look })}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        iconName={
          hasAt
            ? () =>
                account.isBusy ? (
                  <ActivityIndicator aria-label="Please wait" size="small" color={base.white} />
                ) : (
                  <Text style={styles.action}>{title}</Text>
                )
            : undefined
        }
        iconLabel={title}
        onIconPress={account.isBusy ? undefined : act}
      />
      {(hasAt || !suggestsAfterAt) && (
        <UPIProviderSuggestions
          suggestions={suggestions}
          selectedProvider={account.provider}
          onProviderSelect={account.chooseProvider}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  action: { ...typography.label2P, paddingHorizontal: 8, color: base.white },
});
