import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { noteServerTime } from '@/core/serverClock';
import { recorder } from '@/platform/dev/recorder';
import { getChatMessageMetrics } from './chatMetrics';
import * as extract from './extractors';
import { getMetaSafeEventProperties } from './properties';

jest.useFakeTimers({ now: Date.parse('2026-01-01T10:00:00Z') });

test('an offer keeps its zeros, while its empty texts become null', () => {
  const offerItem = {
    id: 0,
    title: '',
    subtitle: 'Today',
    original_amount: 99,
    final_amount: 0,
    original_coins: 100,
    package: { id: 4 },
  };
  expect(extract.extractOffersV2ForAnalytics({ offerItem, position: 0 })).toEqual({
    screen_name: null,
    offer_id: 0,
    offer_title: null,
    offer_subtitle: 'Today',
    package_id: 4,
    package_amount: 99,
    currency: '',
    offer_final_amount: 0,
    total_coins: 100,
    timer_enabled: null,
    timer_max_limit_sec: null,
    timer_remaining_sec: null,
    position_number: 0,
  });
  expect(extract.extractOffersV2ForAnalytics({ offerItem })).not.toHaveProperty('position_number');
  expect(extract.extractOffersV2ForAnalytics({})).toBeNull();
});

test.each([
  ['2026-01-01T10:01:30.500Z', '90'],
  ['2025-12-31T00:00:00Z', '0'],
  ['soon', null],
])('an offer that expires at %s has %p seconds left', (expiration, left) => {
  expect(extract.extractOffersV2ForAnalytics({ offerItem: { expiration } })?.timer_remaining_sec).toBe(left);
});

test('on a phone that runs ahead, an offer ends no earlier', () => {
  noteServerTime('Thu, 01 Jan 2026 09:50:00 GMT', Date.now());
  expect(extract.secondsUntil('2026-01-01T10:00:00Z')).toBe('600');
  noteServerTime(new Date().toUTCString(), Date.now());
});

test.each([
  [
    { amount: 99, coins: 100 },
    { final_purchase_amount: 99, total_coins: 100, offer_id: null, currency: '' },
  ],
  [
    { amount: 99, coins: 100, offer: { final_amount: 49, additional_coins: 20 } },
    { final_purchase_amount: 49, total_coins: 120 },
  ],
  [
    { amount: 99, offer: { final_amount: 0, additional_coins: 20 } },
    { final_purchase_amount: null, total_coins: null },
  ],
  [
    { id: 0, amount: 0, coins: 0 },
    { package_id: null, package_amount: null, total_coins: null },
  ],
])('the package %j reports %j', (item, expected) => {
  expect(extract.extractPackagesForAnalytics([item])).toMatchObject([expected]);
});

test.each([
  ['no packages', extract.extractPackagesForAnalytics([]), null],
  ['no package', extract.extractOffersV1ForAnalytics(null), {}],
  [
    'a package with an offer',
    extract.extractOffersV1ForAnalytics({
      id: 4,
      amount: 1,
      coins: 100,
      currency: 'INR',
      offer: { id: 0, original_amount: 99, final_amount: 49, additional_coins: 20 },
    }),
    {
      offer_id: null,
      package_id: 4,
      package_amount: 99,
      offer_final_amount: 49,
      currency: 'INR',
      total_coins: 100,
    },
  ],
  [
    'the sticky banner',
    extract.handleOfferScreenName('sticky_bottom_banner'),
    'discount_offer_sticky_bottom',
  ],
  ['an unknown render type', extract.handleOfferScreenName('constructor'), null],
  ['languages', extract.getLanguageForAnalytics([{ id: 2 }, {}, { id: 5 }]), '2, , 5'],
  ['languages with a hole', extract.getLanguageForAnalytics([{ id: 2 }, null]), ''],
  ['a date', extract.getAnalyticsEventDate('2026-01-01T15:30:00+05:30'), '2026-01-01T10:00:00.000Z'],
  ['no date', extract.getAnalyticsEventDate('yesterday'), ''],
  [
    'a button title',
    AnalyticsConstants.TAP_CALL_SWITCH_CTA_TITLE('Recharge  Wallet'),
    'tap_call_switch_recharge_wallet',
  ],
  ["a server's screen", AnalyticsConstants.generateScreenSource('Temporary Block'), 'temporary_block_screen'],
])('%s', (_, actual, expected) => expect(actual).toEqual(expected));

test('Meta gets numbers and texts, and nothing of what has no JSON form', () => {
  const loop: Record<string, unknown> = {};
  loop.loop = loop;
  expect(
    getMetaSafeEventProperties({ a: 3, b: 'x', c: true, d: null, e: { f: [1] }, g: undefined, loop }),
  ).toStrictEqual({
    a: 3,
    b: 'x',
    c: 'true',
    d: 'null',
    e: '{"f":[1]}',
    g: undefined,
  });
});

const byUser = { user: {} };
const byHost = { user: { is_expert: true } };

test.each([
  ['the user', true, async () => [byUser, byUser, byHost], byHost, 2],
  ['the host', false, async () => [byHost, byUser, byHost], byUser, 1],
  ['somebody without an answer', true, async () => [byUser], {}, 1],
  ['a failed search', true, () => Promise.reject(new Error('offline')), {}, 0],
])('chat metrics for %s', async (_, fromUserSide, search, lastMessageReceived, consecutiveMsgSentCount) => {
  recorder.answer('chatService.searchMessages', search);
  expect(await getChatMessageMetrics(fromUserSide, 'messaging:1')).toEqual({
    lastMessageReceived,
    consecutiveMsgSentCount,
  });
});
