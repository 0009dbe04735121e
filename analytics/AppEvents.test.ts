import { setGlobalValues } from '@/core/state/globalValues';
import { recorder } from '@/platform/dev/recorder';
import { AppEvents } from './AppEvents';

const sent = () => recorder.calls.map(({ name, args }) => [name, ...args]);
const methods = () => recorder.calls.map(({ name }) => name);

beforeEach(() => {
  setGlobalValues({ rechargeCount: 2 });
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('an event goes to Meta, Firebase and MoEngage at once, and the global properties win', () => {
  AppEvents.track(
    'login',
    { category: 'impression', recharge_count: 5, host_id: 7, firebase_id_token: 'x' },
    'TAP',
  );
  const event = { category: 'tap', recharge_count: 2, host_id: 7, is_debug: false };
  // As JSON, because the order of the properties counts too.
  expect(JSON.stringify(sent())).toBe(
    JSON.stringify([
      ['meta.logEvent', 'login', { ...event, is_debug: 'false' }],
      ['firebaseAnalytics.logEvent', 'login', event],
      ['moEngage.trackEvent', 'login', event],
    ]),
  );
});

test('without a category or a purchase it reports "none" and 0', () => {
  setGlobalValues({ rechargeCount: 0 });
  AppEvents.track('tap_buddy_tab');
  expect(recorder.callsTo('moEngage.trackEvent')).toEqual([
    ['tap_buddy_tab', { category: 'none', recharge_count: 0, is_debug: false }],
  ]);
});

test.each([
  ['ga', ['firebaseAnalytics.logEvent']],
  ['meta', ['meta.logEvent']],
  ['moengage', ['moEngage.trackEvent']],
  ['mixpanel', []],
] as const)('the destination %s reaches %j', (destination, reached) => {
  AppEvents.track('tap_buddy_tab', {}, 'TAP', destination);
  expect(methods()).toEqual(reached);
});

test('a service that throws keeps no other from the event', () => {
  recorder.answer('meta.logEvent', () => {
    throw new Error('broken');
  });
  AppEvents.track('tap_buddy_tab');
  expect(methods()).toEqual(['meta.logEvent', 'firebaseAnalytics.logEvent', 'moEngage.trackEvent']);
});

test('a name that is refused leaves only a line in the crash log', () => {
  AppEvents.track('participant_left_call');
  expect(sent()).toEqual([['crashReports.log', expect.stringMatching(/^error tracking events /)]]);
});

test('a purchase reaches Firebase as an ordinary event', () => {
  AppEvents.purchase({ value: '99.5', currency: 'INR', extraParams: { user_id: 42, label: undefined } });
  expect(sent()).toStrictEqual([
    ['meta.logPurchase', 99.5, 'INR', { user_id: '42' }],
    ['firebaseAnalytics.logEvent', 'purchase', { value: 99.5, currency: 'INR', user_id: '42' }],
  ]);
});
