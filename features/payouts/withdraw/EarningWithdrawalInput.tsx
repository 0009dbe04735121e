import { StyleSheet, Text, View } from 'react-native';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { useSpoken } from '@/platform/views/useSpoken';
import { DynamicIcon } from '@/ui/DynamicIcon';
import { TavunTextInput } from '@/ui/TavunTextInput';
import type { WithdrawalHelp } from './amountRules';

const { base, error, grey, whiteOpacity } = theme.colors;

const neutral = { outlineColor: whiteOpacity.transparent, activeOutlineColor: base.white };
const refused = { outlineColor: error.light400, activeOutlineColor: error.light400 };

interface EarningWithdrawalInputProps {
  withdrawalAmount: string;
  handleAmountChange: (text: string) => void;
  /** In rupees. */
  tdsDeduction: number;
  help: WithdrawalHelp | undefined;
  onFocus: () => void;
}

/** The amount, and under it what the server's rules say of it. */
export function EarningWithdrawalInput({
  withdrawalAmount,
  handleAmountChange,
  tdsDeduction,
  help,
  onFocus,
}: EarningWithdrawalInputProps) {
  const isRefused = Number(withdrawalAmount) > 0 && help?.isWithdrawalEnabled === false;
  const message = help?.inputHelpMessage;
  const color = message?.color || base.white;
  const spoken = useSpoken(message?.text);
  return (
    <View>
      <TavunTextInput
        label={Strings.ENTER_AMOUNT}
        value={withdrawalAmount}
        onChangeText={handleAmountChange}
        onFocus={onFocus}
        inputMode="decimal"
        helperText={isRefused ? refused : neutral}
        left={
          <>
            <Text style={styles.rupee}>₹</Text>
            <View style={styles.divider} />
          </>
        }
      />
      <View style={styles.help}>
        {message?.icon && message.color ? <DynamicIcon name={message.icon} color={color} /> : null}
        <Text {...spoken} style={[styles.message, { color }]}>
          {message?.text}
        </Text>
        {help?.isTdsMessageUsed && <Text style={styles.tax}>{`₹${tdsDeduction.toFixed(2)}`}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rupee: { ...typography.label1P, color: base.white },
  divider: { width: 1, height: 24, marginLeft: 12, backgroundColor: whiteOpacity.bordersAndButtons },
  help: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 16,
    marginTop: 8,
    paddingHorizontal: 4,
  },
  message: { ...typography.body3, flex: 1 },
  tax: { ...typography.body3, color: grey.placeholder },
});
