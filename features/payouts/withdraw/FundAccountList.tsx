import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { Ripple } from '@/ui/Ripple';
import { PaymentMethodOption } from '../upi/PaymentMethodOption';
import type { FundAccount } from './withdrawalConfig';

interface FundAccountListProps {
  accounts: FundAccount[];
  selectedId: number | undefined;
  /** Of the identity check: accounts are checked anew, not chosen. */
  isV2: boolean;
  onSelect: (account: FundAccount) => void;
  onEdit: () => void;
}

export function FundAccountList({ accounts, selectedId, isV2, onSelect, onEdit }: FundAccountListProps) {
  const title = isV2 ? Strings.UPI_DETAILS : Strings.PREFERRED_PAYMENT_METHOD;
  return (
    <View style={styles.column}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {!isV2 && (
          <Ripple hitSlop={12} style={styles.edit} onPress={onEdit}>
            <Text style={styles.editText}>Edit</Text>
          </Ripple>
        )}
      </View>
      <View role={isV2 ? undefined : 'radiogroup'} aria-label={title} style={styles.column}>
        {accounts.map((account) => (
          <PaymentMethodOption
            key={account.id}
            item={account}
            isSelected={account.id === selectedId}
            isV2KYCVersion={isV2}
            onPress={() => onSelect(account)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...typography.title3, color: colors.base.white },
  edit: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 8 },
  editText: { ...typography.label2P, color: colors.primary.primary500 },
});
