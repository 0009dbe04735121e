import { WithdrawalStatus } from '@/constants/enums';
import { ruleFor, taxFor, withdrawConfig, type WithdrawConfig } from './payoutRules';
import type { HostPerson, World } from './types';

export interface FundAccount {
  id: number;
  type: 'vpa' | 'bank_account';
  vpa: string;
  default: boolean;
  is_editable: boolean;
}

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

export interface Payouts {
  minimum_withdrawal_amount: number;
  maximum_accounts: number;
  /** In place of the Withdraw button. Null: whoever is verified and has the minimum may withdraw. */
  refusal: { text: string; color: string } | null;
  /** For the next payouts: whether a code is asked for, and how often it may be tried and sent. */
  code: { is_required: boolean; attempts: number; sends: number; wait_duration_in_secs: number };
  show_app_rating_modal: boolean;
  withdraw_config: WithdrawConfig;
  /** Oldest first. */
  records: Payout[];
}

export const createPayouts = (): Payouts => ({
  minimum_withdrawal_amount: 100,
  maximum_accounts: 4,
  refusal: null,
  code: { is_required: true, attempts: 3, sends: 3, wait_duration_in_secs: 30 },
  show_app_rating_modal: false,
  withdraw_config: withdrawConfig(),
  records: [],
});

export const createFundAccounts = ({ id, name }: { id: number; name: string }): FundAccount[] =>
  ['abcbank', 'quickpay'].map((bank, index) => ({
    id: id * 100 + index,
    type: 'vpa',
    vpa: `${name.toLowerCase().split(' ').at(-1)}@${bank}`,
    default: index === 0,
    is_editable: true,
  }));

export function addFundAccount({ id, host: { fundAccounts } }: HostPerson, vpa: string) {
  const account: FundAccount = {
    id: Math.max(id * 100, ...fundAccounts.map((other) => other.id)) + 1,
    type: 'vpa',
    vpa,
    default: fundAccounts.length === 0,
    is_editable: true,
  };
  fundAccounts.push(account);
  return account;
}

/** Why nothing can be withdrawn now. For somebody who isn't verified, the app finds its own words. */
export function refusalFor({ payouts }: World, { host }: HostPerson) {
  if (payouts.refusal) return payouts.refusal;
  if (!host.kyc.isVerified || host.balance >= payouts.minimum_withdrawal_amount) return null;
  return { text: `You can withdraw from ₹${payouts.minimum_withdrawal_amount} on`, color: '#FF9E44' };
}

export const mayWithdraw = (world: World, person: HostPerson) =>
  person.host.kyc.isVerified && !refusalFor(world, person);

export const mayPayOut = (world: World, person: HostPerson, amount: number) =>
  mayWithdraw(world, person) &&
  amount > 0 &&
  amount <= person.host.balance &&
  (ruleFor(world.payouts.withdraw_config, amount)?.is_withdrawal_enabled ?? true);

/** The amount leaves the balance at once, also while a code is awaited. */
export function addPayout({ payouts }: World, { id: hostId, host }: HostPerson, payout: Partial<Payout>) {
  const { is_required, attempts, sends } = payouts.code;
  const gross = payout.gross ?? 0;
  const id = payouts.records.length + 1;
  const record: Payout = {
    id,
    transaction_id: 70_000 + id, // never equal, so that mixing the two up shows
    hostId,
    initiated_at: new Date().toISOString(),
    account: host.fundAccounts[0]!,
    gross,
    tds_percentage: taxFor(payouts.withdraw_config, gross),
    status: is_required ? WithdrawalStatus.OTP_VERIFICATION_PENDING : WithdrawalStatus.PROCESSING,
    codeAttemptsLeft: attempts,
    codeSendsLeft: sends,
    ...payout,
  };
  payouts.records.push(record);
  return record;
}

/** What arrives in the account. */
export const netOf = ({ gross, tds_percentage }: Payout) => Math.round(gross * (100 - tds_percentage)) / 100;

/** The code was never given, and the amount goes back. */
export function cancelPayout(payout: Payout, { host }: HostPerson) {
  payout.status = WithdrawalStatus.OTP_VERIFICATION_FAILED;
  host.balance += payout.gross;
}
