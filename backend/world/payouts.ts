import { WithdrawalStatus } from '@/constants/enums';
import { passedKyc, type Kyc } from './kyc';
import { ruleFor, taxFor, withdrawConfig } from './payoutRules';

interface FundAccount {
  id: number;
  type: 'vpa' | 'bank_account';
  vpa: string;
  default: boolean;
  is_editable: boolean;
}

/** What a host has earned, in rupees, and where it may go. */
export interface Earnings {
  balance: number;
  kyc: Kyc;
  fundAccounts: FundAccount[];
}

/** Of somebody who may withdraw at once. */
export const createEarnings = ({ id, name }: { id: number; name: string }): Earnings => ({
  balance: 1840,
  kyc: passedKyc(name),
  fundAccounts: ['abcbank', 'quickpay'].map((bank, index) => ({
    id: id * 100 + index,
    type: 'vpa',
    vpa: `${name.toLowerCase().split(' ').at(-1)}@${bank}`,
    default: index === 0,
    is_editable: true,
  })),
});

export interface Payout {
  id: number;
  transaction_id: number;
  hostId: number;
  initiated_at: string;
  account: FundAccount;
  /** What left the balance, in rupees, and how much of it was tax. */
  gross: number;
  tds_percentage: number;
  /** `WithdrawalStatus`. */
  status: number;
  codeAttemptsLeft: number;
  codeSendsLeft: number;
}

export type Payouts = ReturnType<typeof createPayouts>;
export const createPayouts = () => ({
  minimum_withdrawal_amount: 100,
  maximum_accounts: 4,
  /** In place of the Withdraw button. Null: whoever is verified and has the minimum may withdraw. */
  refusal: null as { text: string; color: string } | null,
  /** For the next payouts: whether a code is asked for, and how often it may be tried and sent. */
  code: { is_required: true, attempts: 3, sends: 3, wait_duration_in_secs: 30 },
  show_app_rating_modal: false,
  withdraw_config: withdrawConfig(),
  /** Oldest first. */
  records: [] as Payout[],
});

export function addFundAccount({ fundAccounts }: Earnings, vpa: string) {
  const account: FundAccount = {
    id: Math.max(0, ...fundAccounts.map(({ id }) => id)) + 1,
    type: 'vpa',
    vpa,
    default: fundAccounts.length === 0,
    is_editable: true,
  };
  fundAccounts.push(account);
  return account;
}

/** Why nothing can be withdrawn now. For somebody who isn't verified, the app finds its own words. */
export function refusalFor({ refusal, minimum_withdrawal_amount: minimum }: Payouts, own: Earnings) {
  if (refusal) return refusal;
  if (!own.kyc.isVerified || own.balance >= minimum) return null;
  return { text: `You can withdraw from ₹${minimum} on`, color: '#FF9E44' };
}

export const mayWithdraw = (payouts: Payouts, own: Earnings) =>
  own.kyc.isVerified && !refusalFor(payouts, own);

export const mayPayOut = (payouts: Payouts, own: Earnings, amount: number) =>
  mayWithdraw(payouts, own) &&
  amount > 0 &&
  amount <= own.balance &&
  (ruleFor(payouts.withdraw_config, amount)?.is_withdrawal_enabled ?? true);

/** Only the record: the balance stays as it is. */
export function addPayout(
  { records, code, withdraw_config }: Payouts,
  payout: Pick<Payout, 'hostId' | 'account' | 'gross'> & Partial<Payout>,
) {
  const id = records.length + 1;
  const record: Payout = {
    id,
    transaction_id: 70_000 + id, // never equal, so that mixing the two up shows
    initiated_at: new Date().toISOString(),
    tds_percentage: taxFor(withdraw_config, payout.gross),
    status: code.is_required ? WithdrawalStatus.OTP_VERIFICATION_PENDING : WithdrawalStatus.PROCESSING,
    codeAttemptsLeft: code.attempts,
    codeSendsLeft: code.sends,
    ...payout,
  };
  records.push(record);
  return record;
}

/** What arrives in the account. */
export const netOf = ({ gross, tds_percentage }: Payout) => Math.round(gross * (100 - tds_percentage)) / 100;

/** The code was never given, and the amount goes back. */
export function cancelPayout(payout: Payout, own: Earnings) {
  payout.status = WithdrawalStatus.OTP_VERIFICATION_FAILED;
  own.balance += payout.gross;
}
