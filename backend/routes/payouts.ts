import { WithdrawalStatus } from '@/constants/enums';
import { answer, createRoutes, readBody, refuse, requireHost, signedIn } from '../http/context';
import { pageOf } from '../http/pages';
import { kycCard, vpaProviders } from '../world/kyc';
import { rulesWithin } from '../world/payoutRules';
import { addPayout, cancelPayout, mayPayOut, mayWithdraw, netOf, refusalFor } from '../world/payouts';
import type { HostPerson, World } from '../world/types';

const { OTP_VERIFICATION_PENDING, PROCESSING } = WithdrawalStatus;

function waitingPayout({ payouts }: World, me: HostPerson, id: string) {
  const payout = payouts.records.find(({ transaction_id }) => String(transaction_id) === id);
  if (payout?.hostId !== me.id) refuse(404, 'There is no such payout');
  if (payout.status !== OTP_VERIFICATION_PENDING) refuse(400, 'This payout waits for no code');
  return payout;
}

export const payouts = createRoutes()
  .get('/payments/payouts/', signedIn, (c) => {
    const { world } = c.var;
    const me = requireHost(c.var.me);
    const { balance, kyc } = me.host;
    const rows = world.payouts.records
      .filter(({ hostId }) => hostId === me.id)
      .map((payout) => ({
        id: payout.id,
        initiated_at: payout.initiated_at,
        account: payout.account.vpa,
        transaction_id: payout.transaction_id,
        amount: netOf(payout),
        status: payout.status,
      }))
      .reverse();
    return answer(c, {
      balance,
      minimum_withdrawal_amount: world.payouts.minimum_withdrawal_amount,
      is_payout_enabled: mayWithdraw(world.payouts, me.host),
      is_kyc_verified: kyc.isVerified,
      message: refusalFor(world.payouts, me.host),
      kyc_config: { version: kyc.version, data: kycCard(kyc) },
      withdrawal_history: pageOf(c, rows, 10),
    });
  })

  .get('/payouts/withdraw-screen/', signedIn, (c) => {
    const { balance, kyc, fundAccounts } = requireHost(c.var.me).host;
    const { maximum_accounts, withdraw_config } = c.var.world.payouts;
    return answer(c, {
      is_kyc_verified: kyc.isVerified,
      vpa_provider_suggestions: vpaProviders,
      fund_accounts: { data: fundAccounts, maximum_accounts },
      withdraw_config: rulesWithin(balance, withdraw_config),
    });
  })

  .post('/payments/payouts/', signedIn, async (c) => {
    const { world } = c.var;
    const me = requireHost(c.var.me);
    const { fund_account, amount } = await readBody(c);
    const account = me.host.fundAccounts.find(({ id }) => id === fund_account);
    if (!account) refuse(400, 'Where should the money go?');
    if (typeof amount !== 'number' || !mayPayOut(world.payouts, me.host, amount))
      refuse(400, 'You cannot withdraw this amount');

    const payout = addPayout(world.payouts, { hostId: me.id, account, gross: amount });
    me.host.balance -= amount; // at once, also while a code is awaited
    return answer(c, {
      transaction_id: payout.transaction_id,
      amount: netOf(payout),
      tds_percentage: payout.tds_percentage,
      is_kyc_verified: me.host.kyc.isVerified,
      account_details: { vpa: account.vpa, type: account.type },
      show_app_rating_modal: world.payouts.show_app_rating_modal,
      otp_verification: {
        is_required: payout.status === OTP_VERIFICATION_PENDING,
        retry_config: { retries_remaining: payout.codeSendsLeft },
      },
    });
  })

  .post('/payouts/:id/otp/verify/', signedIn, async (c) => {
    const { world } = c.var;
    const me = requireHost(c.var.me);
    const { otp } = await readBody(c);
    const payout = waitingPayout(world, me, c.req.param('id'));
    payout.codeAttemptsLeft--;
    if (otp === world.settings.code) {
      payout.status = PROCESSING;
      return answer(c, { is_valid: true, show_app_rating_modal: world.payouts.show_app_rating_modal });
    }
    const retries_remaining = payout.codeAttemptsLeft;
    if (retries_remaining > 0) return c.json({ message: 'Invalid OTP', retries_remaining }, 400);
    cancelPayout(payout, me.host);
    return c.json({ message: 'Too many wrong codes. Please withdraw again.', retries_remaining: 0 }, 400);
  })
  .post('/payouts/:id/otp/resend/', signedIn, (c) => {
    const { world } = c.var;
    const payout = waitingPayout(world, requireHost(c.var.me), c.req.param('id'));
    if (payout.codeSendsLeft <= 1) refuse(429, 'No more codes can be sent. Please try again later.');
    payout.codeSendsLeft--;
    const { wait_duration_in_secs } = world.payouts.code;
    return answer(c, {
      retry_config: { wait_duration_in_secs, retries_remaining: payout.codeSendsLeft },
    });
  })
  .post('/payouts/:id/cancel/', signedIn, (c) => {
    const me = requireHost(c.var.me);
    cancelPayout(waitingPayout(c.var.world, me, c.req.param('id')), me.host);
    return answer(c, { message: 'The payout is cancelled' });
  });
