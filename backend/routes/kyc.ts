import { answer, createRoutes, readBody, requireHost, signedIn } from '../http/context';
import { checkIdentity, vpaProviders } from '../world/kyc';
import { addFundAccount } from '../world/payouts';

export const kyc = createRoutes()
  .post('/experts/pan-verification/', signedIn, async (c) => {
    const { pan_number } = await readBody(c);
    const { name, host } = requireHost(c.var.me);
    const refusal = checkIdentity(host.kyc, name, pan_number);
    return refusal ? c.json(refusal, 400) : answer(c, { message: 'Verified' });
  })
  .get('/payouts/kyc-verification/form-details/', signedIn, (c) => {
    const { kyc, fundAccounts } = requireHost(c.var.me).host;
    return answer(c, {
      title: 'KYC Verification',
      description: 'Once verified, you can withdraw what you earn',
      vpa: fundAccounts.find((account) => account.default)?.vpa ?? '',
      pan_details: kyc.pan ?? undefined,
      remaining_retries: kyc.retriesLeft,
      vpa_provider_suggestions: vpaProviders,
      footer_help_message: { text: 'We keep your information 100% secure' },
    });
  })
  .post('/payouts/kyc-verification/verify/', signedIn, async (c) => {
    const me = requireHost(c.var.me);
    const { pan_number, vpa } = await readBody(c);
    const refusal = checkIdentity(me.host.kyc, me.name, pan_number, String(vpa));
    if (refusal) return c.json(refusal, 400);
    const { fundAccounts } = me.host;
    const paid = fundAccounts.find((account) => account.vpa === vpa) ?? addFundAccount(me.host, String(vpa));
    for (const account of fundAccounts) account.default = account === paid;
    return answer(c, {
      message: 'KYC verified',
      description: 'You can withdraw your earnings now.',
      footer_help_message: { text: `Your money will go to ${paid.vpa}`, color: '#FFC998' },
    });
  });
