import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { FundAccountTypes } from '@/constants/kyc';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { hostProperties } from '../events';
import { UpiAccountField } from './UpiAccountField';
import { useNewUpiAccount } from './useNewUpiAccount';

const look = { outlineColor: theme.colors.whiteOpacity.borders };

interface VpaInputProps {
  /** Of the identity check. */
  version: string;
  vpaProviderSuggestions: string[];
  availableBalanceForWithdrawal: number | undefined;
}

/** Takes the first UPI account of a host whose identity check verifies one. */
export function VpaInput({ version, vpaProviderSuggestions, availableBalanceForWithdrawal }: VpaInputProps) {
  const eventProperties = {
    [A.TRANSFER_TYPE]: FundAccountTypes.vpa,
    ...hostProperties(availableBalanceForWithdrawal),
    [A.KYC_VERIFICATION_VERSION]: version,
    [A.LABEL]: A.KYC_VERIFICATION_FLOW,
  };
  const account = useNewUpiAccount({ eventProperties, version });
  return (
    <UpiAccountField
      account={account}
      suggestions={vpaProviderSuggestions}
      suggestsAfterAt
      hint={Strings.UPI_HELPER_TEXT}
      look={look}
    />
  );
}
