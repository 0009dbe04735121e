import { listOf, numberOf, textOf, textsOf } from '@/core/utils/values';

/** A line that the server words and colours. */
export interface HelpMessage {
  text: string;
  icon: string;
  color: string;
}

export interface FundAccount {
  id: number;
  type: string;
  vpa: string;
  default: boolean;
  isEditable: boolean;
}

interface TdsCondition {
  lowerBound: number;
  /** Without one, the bracket has no upper limit. */
  upperBound: number | undefined;
  value: number;
  message: HelpMessage | undefined;
}

export interface InputAmountValidation {
  operator: number;
  value: number;
  inputHelpMessage: HelpMessage | undefined;
  isWithdrawalEnabled: boolean;
  priority: number;
}

/** The rules for a typed amount; TDS is the tax withheld. */
export interface AmountRules {
  default: { tdsPercentage: number; inputHelpMessage: HelpMessage | undefined };
  tds: { default: { value: number; message: HelpMessage }; conditions: TdsCondition[] };
  amountValidations: InputAmountValidation[];
}

export interface WithdrawScreenConfig {
  isKycVerified: boolean;
  vpaProviderSuggestions: string[];
  fundAccounts: { data: FundAccount[]; maximumAccounts: number };
  withdrawConfig: AmountRules;
}

type Raw<Fields> = { [Name in keyof Fields]?: Fields[Name] | null } | null | undefined;
type RawMessage = Raw<{ text: string; icon: string; color: string }>;
type RawAccount = Raw<{ id: number; type: string; vpa: string; default: boolean; is_editable: boolean }>;
type RawCondition = Raw<{ lower_bound: number; upper_bound: number; value: number; message: RawMessage }>;
type RawValidation = Raw<{
  operator: number;
  value: number;
  input_help_message: RawMessage;
  is_withdrawal_enabled: boolean;
  priority: number;
}>;

export type RawWithdrawalConfig = Raw<{
  is_kyc_verified: boolean;
  vpa_provider_suggestions: string[];
  fund_accounts: Raw<{ data: RawAccount[]; maximum_accounts: number }>;
  withdraw_config: Raw<{
    default: Raw<{ tds_percentage: number; input_help_message: RawMessage }>;
    tds: Raw<{ default: Raw<{ value: number; message: RawMessage }>; conditions: RawCondition[] }>;
    amount_validations: RawValidation[];
  }>;
}>;

const toMessage = (raw: RawMessage): HelpMessage => ({
  text: textOf(raw?.text) ?? '',
  icon: textOf(raw?.icon) ?? '',
  color: textOf(raw?.color) ?? '',
});

const toOptionalMessage = (raw: RawMessage) => (raw && typeof raw === 'object' ? toMessage(raw) : undefined);

const toFundAccount = (raw: RawAccount): FundAccount => ({
  id: numberOf(raw?.id) ?? 0,
  type: textOf(raw?.type) ?? '',
  vpa: textOf(raw?.vpa) ?? '',
  default: raw?.default ?? false,
  isEditable: raw?.is_editable ?? false,
});

const toTdsCondition = (raw: RawCondition): TdsCondition => ({
  lowerBound: numberOf(raw?.lower_bound) ?? 0,
  upperBound: numberOf(raw?.upper_bound),
  value: numberOf(raw?.value) ?? 0,
  message: toOptionalMessage(raw?.message),
});

const toInputAmountValidation = (raw: RawValidation): InputAmountValidation => ({
  operator: numberOf(raw?.operator) ?? 0,
  value: numberOf(raw?.value) ?? 0,
  inputHelpMessage: toOptionalMessage(raw?.input_help_message),
  isWithdrawalEnabled: raw?.is_withdrawal_enabled ?? false,
  priority: numberOf(raw?.priority) ?? 0,
});

/** Whatever the server leaves out gets a default, so any answer gives a whole record. */
export function transformWithdrawalConfig(raw: RawWithdrawalConfig): WithdrawScreenConfig {
  const { fund_accounts: accounts, withdraw_config: rules } = raw ?? {};
  return {
    isKycVerified: raw?.is_kyc_verified ?? false,
    vpaProviderSuggestions: textsOf(raw?.vpa_provider_suggestions),
    fundAccounts: {
      data: listOf(accounts?.data).map(toFundAccount),
      maximumAccounts: numberOf(accounts?.maximum_accounts) ?? 0,
    },
    withdrawConfig: {
      default: {
        tdsPercentage: numberOf(rules?.default?.tds_percentage) ?? 0,
        inputHelpMessage: toOptionalMessage(rules?.default?.input_help_message),
      },
      tds: {
        default: {
          value: numberOf(rules?.tds?.default?.value) ?? 0,
          message: toMessage(rules?.tds?.default?.message),
        },
        conditions: listOf(rules?.tds?.conditions).map(toTdsCondition),
      },
      amountValidations: listOf(rules?.amount_validations).map(toInputAmountValidation),
    },
  };
}
