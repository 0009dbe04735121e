import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';
import { discountPackage, offer } from '../world/shop';

export const offers = createRoutes()
  .get('/wallets/recharge-packages/offers/', signedIn, (c) => {
    const { world, me } = c.var;
    const { version, pending, sticky, viewedIds } = me.offers;
    const placed = (id: number, place: string) => offer(id, place, viewedIds.includes(id));
    const due = [
      ...(pending ? [placed(1, 'bottom_sheet')] : []),
      ...(sticky ? [placed(2, 'sticky_bottom_banner')] : []),
    ];
    return answer(c, {
      version,
      ...(version === 'v2' ? { offers: due } : { package: pending ? discountPackage() : {} }),
      next_offer_delay: 0.5,
      feed_banners: world.feedBanners,
      therapist_feed_banners: world.therapistFeedBanners,
    });
  })
  // Without `layouts` the app keeps its built-in ones; an empty map would replace them.
  .get('/offers/layouts/', signedIn, (c) => answer(c, {}))
  .post('/offers/viewed/', signedIn, async (c) => {
    const body = await readBody(c);
    if (!Array.isArray(body.offers)) refuse(400, 'offers must be a list');
    c.var.me.offers.viewedIds.push(...body.offers.map((viewed) => Number(viewed?.offer_id)));
    return answer(c, { message: 'Marked as viewed' });
  });
