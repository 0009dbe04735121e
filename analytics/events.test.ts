import { setGlobalValues } from '@/core/state/globalValues';
import { rawStore } from '@/core/storage/rawStore';
import { recorder } from '@/platform/dev/recorder';
import { analyticsDebugEventStore } from './dev/analyticsDebugEventStore';
import * as events from './events';

const sent = () => recorder.calls.map(({ name, args }) => [name, ...args]);
const services = () => recorder.calls.map(({ name }) => name.split('.')[0]);
const settled = () => new Promise(setImmediate);
const globals = { recharge_count: 2, is_debug: true, event_id: 'install-1' };
const fail = () => {
  throw new Error('broken');
};

beforeEach(async () => {
  setGlobalValues({ rechargeCount: 2 });
  await rawStore.write('event_id', 'install-1');
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

test('a login reaches the four services in order, each in its own form', async () => {
  events.logConversionEvent('login', { label: null, ids: [1, 2], recharge_count: 9, category: 'tap' });
  await settled();

  const event = { ...globals, recharge_count: 9, label: null, ids: [1, 2], category: 'conversion' };
  // As JSON, because the order of the properties counts too.
  expect(JSON.stringify(sent())).toBe(
    JSON.stringify([
      ['firebaseAnalytics.logEvent', 'login', event],
      ['meta.logEvent', 'login', { ...event, is_debug: 'true', label: 'null', ids: '[1,2]' }],
      ['moEngage.trackEvent', 'login', event],
      ['appsFlyer.logEvent', 'af_login', event],
    ]),
  );
});

test.each([
  [{ category: 'tap' }, events.logTapEvent],
  [{ category: 'screen_view' }, events.logScreenEvent],
  [{ category: 'impression' }, events.logImpressionEvent],
  [{ category: 'app' }, events.logAppEvent],
  [{ category: 'notification' }, events.logNotificationEvent],
  [{}, events.logGenericEvent],
])('a wrapper adds %j, and an ordinary event stays away from AppsFlyer', async (added, log) => {
  log('tap_back');
  await settled();
  expect(services()).toEqual(['firebaseAnalytics', 'meta', 'moEngage']);
  expect(recorder.calls[0]?.args).toStrictEqual(['tap_back', { ...globals, ...added }]);
});

test('a switch that is left out is off', async () => {
  await events.logEvent('login', {}, { firebase: true });
  expect(services()).toEqual(['firebaseAnalytics']);
});

test.each([
  ['throws ends the round', fail, ['firebaseAnalytics']],
  ['fails later ends nothing', async () => fail(), ['firebaseAnalytics', 'meta', 'moEngage']],
])('a service that %s, and is only logged', async (_, answer, reached) => {
  recorder.answer('firebaseAnalytics.logEvent', answer);
  await events.logEvent('tap_back');
  await settled();
  expect(services()).toEqual(reached);
  expect(console.error).toHaveBeenCalledTimes(1);
});

test('the first events of an installation share one new id', async () => {
  await rawStore.write('event_id', '');
  await Promise.all([events.logEvent('a'), events.logEvent('b')]);
  await events.logEvent('c');

  const id = await rawStore.read('event_id');
  expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(recorder.callsTo('moEngage.trackEvent')).toEqual(
    ['a', 'b', 'c'].map((name) => [name, { ...globals, event_id: id }]),
  );
});

test('when storage fails the event goes without an id, and the next one tries again', async () => {
  jest.spyOn(rawStore, 'read').mockRejectedValueOnce(new Error('disk'));
  await events.logEvent('a');
  await events.logEvent('b');
  expect(recorder.callsTo('moEngage.trackEvent')).toEqual([
    ['a', { ...globals, event_id: undefined }],
    ['b', globals],
  ]);
});

test('a purchase carries its extras as texts, and no global properties', () => {
  events.logPurchaseEvent('purchase', {
    value: 199,
    currency: 'INR',
    extraParams: { user_id: 42, gender: undefined, label: null },
  });
  const texts = { user_id: '42', label: 'null' };
  expect(sent()).toStrictEqual([
    ['meta.logPurchase', 199, 'INR', texts],
    ['firebaseAnalytics.logPurchase', { value: 199, currency: 'INR', extraParams: texts }],
    ['appsFlyer.logEvent', 'af_purchase', { af_revenue: 199, af_currency: 'INR' }],
  ]);
});

test('a purchase that a service refuses does not break the checkout', () => {
  recorder.answer('meta.logPurchase', fail);
  expect(() => events.logPurchaseEvent('purchase', { value: 1, currency: 'INR' })).not.toThrow();
});

test('user properties go to Firebase as texts, and to MoEngage where they have a value', () => {
  events.setUserProperties({ is_host: true, label: null });
  expect(sent()).toEqual([
    ['firebaseAnalytics.setUserProperties', { is_host: 'true', label: 'null' }],
    ['moEngage.setUserAttribute', 'is_host', true],
  ]);
});

test('no service gets a sign-in token, a whole tax-card number or what people write', async () => {
  const messages = [
    'message_text',
    'prev_message_text',
    'prev_response_text',
    'custom_user_content',
    'summary',
  ];
  const answers = [
    'feedback_text',
    'answer_selected',
    'name_entered',
    'pan_card_name',
    'vpa',
    'certificate_title',
    'therapist_details',
  ];
  const secrets = {
    firebase_id_token: 'eyJ.secret',
    pan_card_no: 'ABCDE1234F',
    ...Object.fromEntries([...messages, ...answers].map((name) => [name, 'secret'])),
  };
  await events.logEvent('login', secrets);
  events.logPurchaseEvent('purchase', { value: 1, currency: 'INR', extraParams: secrets });
  events.setUserProperties(secrets);

  expect(JSON.stringify(sent())).not.toMatch(/firebase_id_token|secret|ABCDE/);
  expect(recorder.calls[0]?.args[1]).toEqual({ ...globals, pan_card_no: '******234F' });
});

test('the overlay learns which properties lack a value', async () => {
  await events.logEvent('tap_back', { zero: 0, no: false, empty: '', none: null });
  expect(analyticsDebugEventStore.getAllEvents()[0]?.fieldError).toEqual([
    { propertyId: 'empty', message: 'Missing / Invalid value received for key "empty" : ""' },
    { propertyId: 'none', message: 'Missing / Invalid value received for key "none" : "null"' },
  ]);
});
