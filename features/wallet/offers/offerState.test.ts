import { convertSelectedPackageV1ToV2 } from './offer';
import {
  afterInitialOffers,
  NO_OFFERS,
  primaryOffersOf,
  whileLoading,
  withAnswer,
  type OffersResponse,
} from './offerState';

const offer = (id: number, render_type: string, priority?: number) => ({
  id,
  render_type,
  priority,
  package: { id: 7, currency: 'INR' },
});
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
  ['an unknown render type', { version: 'v2', offers: [offer(3, 'hologram')] }, false],
  ['an offer without a package', { version: 'v2', offers: [{ ...modal, package: null }] }, false],
  ['offers that are no list', { version: 'v2', offers: {} }, false],
  ['an offer between odd items', { version: 'v2', offers: [null, 7, modal, 'text'] }, true],
  ['a failure', {}, false],
])('a reload holds the other pop-ups back until it ends with %s', (_, answer, isStillDue) => {
  const loading = whileLoading(due);
  expect(loading).toMatchObject({ primaryOffers: [], showInitialOffers: true });
  expect(withAnswer(loading, answer).showInitialOffers).toBe(isStillDue);
});

test.each([
  ['title', { en: 'Hello' }, undefined],
  ['final_amount', '49.50', 49.5],
  ['final_amount', null, undefined],
  ['original_coins', 'many', undefined],
  ['expiration', 'offer 2024', undefined],
  ['cta', { title: ['Buy'] }, undefined],
  ['cohorts', 'new', []],
])("an offer's %s sent as %j is read as %j", (field, sent, read) => {
  expect(primaryOffersOf([{ ...modal, [field]: sent }])[0]).toHaveProperty(field, read);
});

test('the checkout gets the plain package, and a position only where there is one', () => {
  const [deal] = primaryOffersOf([
    { ...modal, original_coins: 100, additional_coins: 20, original_amount: 99, final_amount: 49 },
  ]);
  const plain = { id: 7, coins: 100, amount: 99, currency: 'INR', offer: deal };
  expect(convertSelectedPackageV1ToV2({ offer: deal! })).toStrictEqual(plain);
  expect(convertSelectedPackageV1ToV2({ offer: deal!, index: 0 })).toStrictEqual({ ...plain, index: 0 });
});
