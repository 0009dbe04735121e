import { answer, createRoutes, readBody, refuse, requireHost, signedIn } from '../http/context';
import { vpaExists } from '../world/kyc';
import { addFundAccount } from '../world/payouts';

export const fundAccounts = createRoutes()
  .get('/experts/fund-accounts/', signedIn, (c) =>
    answer(c, { results: requireHost(c.var.me).host.fundAccounts }),
  )
  .post('/experts/fund-accounts/verify_vpa/', signedIn, async (c) => {
    const { name } = requireHost(c.var.me);
    const { vpa } = await readBody(c);
    return answer(c, vpaExists(vpa) ? { verified: true, customer_name: name } : { verified: false });
  })
  .post('/experts/fund-accounts/', signedIn, async (c) => {
    const me = requireHost(c.var.me);
    const { vpa, type } = await readBody(c);
    if (type !== 'vpa' || !vpaExists(vpa)) refuse(400, 'There is no such UPI ID');
    const { fundAccounts } = me.host;
    if (fundAccounts.some((account) => account.vpa === vpa)) refuse(400, 'You have this UPI ID already');
    if (fundAccounts.length >= c.var.world.payouts.maximum_accounts)
      refuse(400, 'You have too many accounts');
    return answer(c, addFundAccount(me.host, vpa));
  })
  .delete('/experts/fund-accounts/delete/', signedIn, async (c) => {
    const { host } = requireHost(c.var.me);
    const { account_ids } = await readBody(c);
    if (!Array.isArray(account_ids)) refuse(400, 'Which accounts?');
    const kept = host.fundAccounts.filter(({ id }) => !account_ids.includes(id));
    if (kept.length === 0) refuse(400, 'One account must stay');
    host.fundAccounts = kept;
    return answer(c, { message: 'Deleted' });
  });
