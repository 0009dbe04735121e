interface HelpMessage {
  text: string;
  icon: string;
  color: string;
}

interface AmountRule {
  /** = < > <= >= by their place. */
  operator: number;
  value: number;
  input_help_message: HelpMessage | null;
  footer_help_message: HelpMessage | null;
  is_withdrawal_enabled: boolean;
  /** The highest counts. */
  priority: number;
}

/** What the withdrawal screen says and allows for each amount, and the tax (TDS). */
interface WithdrawConfig {
  default: {
    tds_percentage: number;
    input_help_message: HelpMessage | null;
    footer_help_message: HelpMessage | null;
  };
  tds: {
    default: { value: number; message: HelpMessage | null };
    /** From the lower bound to below the upper one. */
    conditions: {
      lower_bound: number;
      upper_bound: number | null;
      value: number;
      message: HelpMessage | null;
    }[];
  };
  amount_validations: AmountRule[];
}

const note = (text: string): HelpMessage => ({ text, icon: 'Info', color: '#AAAAAA' });

const forbid = (operator: number, value: number, text: string, priority = 2): AmountRule => ({
  operator,
  value,
  input_help_message: { text, icon: 'WarningCircle', color: '#F03535' },
  footer_help_message: null,
  is_withdrawal_enabled: false,
  priority,
});

export const withdrawConfig = (): WithdrawConfig => ({
  default: { tds_percentage: 0, input_help_message: null, footer_help_message: null },
  tds: {
    default: { value: 0, message: note('No TDS below ₹1000') },
    conditions: [
      { lower_bound: 0, upper_bound: 1000, value: 0, message: null },
      { lower_bound: 1000, upper_bound: null, value: 10, message: note('10% TDS is deducted') },
    ],
  },
  amount_validations: [
    forbid(1, 100, 'You can withdraw ₹100 or more'),
    forbid(2, 5000, 'You can withdraw up to ₹5000 at a time'),
    {
      operator: 4,
      value: 100,
      input_help_message: { text: '', icon: '', color: '' },
      footer_help_message: null,
      is_withdrawal_enabled: true,
      priority: 1,
    },
  ],
});

/** Nobody withdraws more than they have: the app leaves that to these rules too. */
export const rulesWithin = (balance: number, { amount_validations, ...rest }: WithdrawConfig) => ({
  ...rest,
  amount_validations: [...amount_validations, forbid(2, balance, `You have ₹${balance}`, 3)],
});

const holds = [
  (amount: number, value: number) => amount === value,
  (amount: number, value: number) => amount < value,
  (amount: number, value: number) => amount > value,
  (amount: number, value: number) => amount <= value,
  (amount: number, value: number) => amount >= value,
];

export const ruleFor = ({ amount_validations }: WithdrawConfig, amount: number) =>
  amount_validations
    .filter(({ operator, value }) => holds[operator]?.(amount, value))
    .toSorted((a, b) => b.priority - a.priority)[0];

export const taxFor = ({ tds }: WithdrawConfig, amount: number) =>
  (
    tds.conditions.find(
      ({ lower_bound, upper_bound }) => amount >= lower_bound && amount < (upper_bound ?? Infinity),
    ) ?? tds.default
  ).value;
