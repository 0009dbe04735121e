import { getHelperMessage, isMessageEmpty, OperatorCodes } from './amountRules';
import { transformWithdrawalConfig, type RawWithdrawalConfig } from './withdrawalConfig';

const { LESS_THAN, GREATER_THAN, GREATER_THAN_OR_EQUAL_TO } = OperatorCodes;
const says = (text: string) => ({ text });

const tds = {
  default: { value: 0, message: says('no tax') },
  conditions: [
    { lower_bound: 0, upper_bound: 1000, value: 0, message: null },
    { lower_bound: 1000, value: 10, message: says('10% tax') },
  ],
};
const tooLittle = {
  operator: LESS_THAN,
  value: 100,
  input_help_message: says('too little'),
  is_withdrawal_enabled: false,
  priority: 2,
};
const tooMuch = { ...tooLittle, operator: GREATER_THAN, value: 5000, input_help_message: says('too much') };
const enough = {
  operator: GREATER_THAN_OR_EQUAL_TO,
  value: 100,
  input_help_message: says(''),
  is_withdrawal_enabled: true,
  priority: 1,
};

const rulesOf = (withdraw_config: NonNullable<RawWithdrawalConfig>['withdraw_config']) =>
  transformWithdrawalConfig({ withdraw_config }).withdrawConfig;
const rules = rulesOf({ tds, amount_validations: [tooLittle, tooMuch, enough] });
const withValidations = (...amount_validations: object[]) => rulesOf({ tds, amount_validations });

test.each([
  ['nothing typed', 0, rules, 'no tax', true, 0, false],
  ['too little', 50, rules, 'too little', false, 0, false],
  ['just enough', 100, rules, 'no tax', true, 0, true],
  ['the end of a bracket', 999.99, rules, 'no tax', true, 0, true],
  ['the start of the next', 1000, rules, '10% tax', true, 10, true],
  ['the more important of two rules', 6000, rules, 'too much', false, 10, false],
  [
    'the first of two equals',
    6000,
    withValidations(tooMuch, { ...enough, priority: 2 }),
    'too much',
    false,
    10,
    false,
  ],
  ['an unknown operator', 50, withValidations({ ...tooLittle, operator: 5 }), 'no tax', true, 0, true],
  ['no rules at all', 50, rulesOf(null), '', true, 0, true],
])('%s', (_, amount, given, text, isTdsMessageUsed, tdsPercentage, isWithdrawalEnabled) => {
  const help = getHelperMessage(amount, given);
  expect(help).toMatchObject({ isTdsMessageUsed, tdsPercentage, isWithdrawalEnabled });
  expect(help.inputHelpMessage?.text).toBe(text);
});

test('a default help line comes before the tax line, and a colour alone is one', () => {
  const input_help_message = says('From ₹100');
  const help = getHelperMessage(0, rulesOf({ tds, default: { input_help_message } }));
  expect(help).toMatchObject({ inputHelpMessage: input_help_message, isTdsMessageUsed: false });
  expect(isMessageEmpty({ text: '', icon: '', color: 'red' })).toBe(false);
});

test('an empty answer gives a whole configuration, and a present 0 or false is kept', () => {
  expect(transformWithdrawalConfig({})).toEqual({
    isKycVerified: false,
    vpaProviderSuggestions: [],
    fundAccounts: { data: [], maximumAccounts: 0 },
    withdrawConfig: {
      default: { tdsPercentage: 0 },
      tds: { default: { value: 0, message: { text: '', icon: '', color: '' } }, conditions: [] },
      amountValidations: [],
    },
  });
  // No positive amount lies below an upper bound of 0.
  const closed = rulesOf({ tds: { conditions: [{ upper_bound: 0, value: 10 }] } });
  expect(getHelperMessage(5, closed).tdsPercentage).toBe(0);
});
