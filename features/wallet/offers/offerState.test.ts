import { afterInitialOffers, NO_OFFERS, whileLoading, withAnswer, type OffersResponse } from './offerState';

const offer = (id: number, render_type: string, priority?: number) => ({ id, render_type, priority });
const modal = offer(1, 'modal');
const sticky = offer(2, 'sticky_bottom_banner');
const due = withAnswer(NO_OFFERS, { version: 'v2', offers: [modal, sticky] });

test('primary offers come by priority, equal ones as sent; the sticky ones wait for them', () => {
  const offers = [
    modal,
    offer(3, 'bottom_sheet', 2),
    sticky,
    offer(4, 'wallet_banner', 9),
    offer(5, 'modal', 2),
  ];
  const state = withAnswer(NO_OFFERS, { version: 'v2', offers });

  expect(state.primaryOffers.map(({ id }) => id)).toEqual([3, 5, 1]);
  expect(state).toMatchObject({
    stickyOffers: [sticky],
    showInitialOffers: true,
    showStickyBottomOffers: false,
  });
  expect(afterInitialOffers(state)).toMatchObject({
    primaryOffers: [],
    showInitialOffers: false,
    showStickyBottomOffers: true,
  });
});

test.each<[string, OffersResponse, boolean]>([
  ['a package of version 1', { version: 'v1', package: { id: 1 } }, true],
  ['an empty package', { version: 'v1', package: {} }, false],
  ['sticky offers alone', { version: 'v2', offers: [sticky] }, false],
  ['an unknown version', { version: 'v3', offers: [modal] }, false],
  ['a failure', {}, false],
])('a reload holds the other pop-ups back until it ends with %s', (_, answer, isStillDue) => {
  const loading = whileLoading(due);
  expect(loading).toMatchObject({ primaryOffers: [], showInitialOffers: true });
  expect(withAnswer(loading, answer).showInitialOffers).toBe(isStillDue);
});
