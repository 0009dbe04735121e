import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';
import { therapistFeedBanners } from '../world/notices';
import { popUpOffers, stickyOffers } from '../world/offers';
import { discountPackage } from '../world/shop';

export const offers = createRoutes()
  .get('/wallets/recharge-packages/offers/', signedIn, (c) => {
    const { world, me } = c.var;
    const { version, pending, sticky } = me.offers;
    const asked = c.req.queries('render_types') ?? [];
    const due = [
      ...(pending ? popUpOffers(world, me) : []),
      ...(sticky ? stickyOffers(world, me) : []),
    ].filter(({ render_type }) => asked.includes(render_type));
    return answer(c, {
      version,
      ...(version === 'v2' ? { offers: due } : { package: pending ? discountPackage() : {} }),
      next_offer_delay: 0.5,
      feed_banners: world.feedBanners,
      therapist_feed_banners: therapistFeedBanners,
    });
  })
  .get('/offers/layouts/', signedIn, (c) => answer(c, { layouts: c.var.world.offerLayouts ?? undefined }))
  .post('/offers/viewed/', signedIn, async (c) => {
    const body = await readBody(c);
    if (!Array.isArray(body.offers)) refuse(400, 'offers must be a list');
    const { world, me } = c.var;
    me.offers.viewedIds.push(...body.offers.map((viewed) => Number(viewed?.offer_id)));
    // Or they would open again after every call, payment and change of the profile.
    me.offers.pending &&= popUpOffers(world, me).some(({ viewed }) => !viewed);
    return answer(c, { message: 'Marked as viewed' });
  });
