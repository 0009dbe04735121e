import { answer, createRoutes, readBody, refuse, requireOwn, signedIn } from '../http/context';
import { popUpOffers, walletBanners } from '../world/offers';
import { catalogue, discountPackage, rechargePackages } from '../world/shop';

export const wallet = createRoutes()
  .get('/wallets/wallet/v3/:id', signedIn, (c) => {
    requireOwn(c.var.me, c.req.param('id'));
    return answer(c, { ...c.var.me.wallet, bottom_sheet_configuration: { package: discountPackage() } });
  })
  .get('/wallets/exchange-rates/', signedIn, (c) => {
    const rate = c.var.world.exchangeRate;
    const isNews = c.var.me.viewedCoinsPerDiamond !== rate.coins;
    return answer(c, { ...rate, is_visible: rate.is_visible && isNews });
  })
  .post('/wallets/exchange-rates/mark-viewed/', signedIn, async (c) => {
    const { coins_per_diamond } = await readBody(c);
    if (typeof coins_per_diamond !== 'number') refuse(400, 'coins_per_diamond must be a number');
    c.var.me.viewedCoinsPerDiamond = coins_per_diamond;
    return answer(c, { message: 'Marked as viewed' });
  })
  .get('/wallets/recharge-packages/v2/', signedIn, (c) => {
    const { world, me } = c.var;
    const { is_visible, coins, diamonds } = world.exchangeRate;
    return answer(c, {
      balance: me.wallet.balance,
      packages: catalogue,
      banners: walletBanners(world, me),
      exchange_rate_info: { is_visible, coins, diamonds },
    });
  })
  .get('/wallets/recharge-packages/v2/default/', signedIn, (c) => {
    const { world, me } = c.var;
    const { onLowBalance, version } = me.offers;
    if (onLowBalance && version === 'v1') return answer(c, { packages: { audio: discountPackage() } });
    const offers = onLowBalance ? popUpOffers(world, me) : [];
    return answer(c, { packages: rechargePackages, offers, offer_delay: 0.5 });
  });
