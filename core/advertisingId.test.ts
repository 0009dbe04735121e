import { recorder } from '@/platform/dev/recorder';
import { fetchAdvertisingId, reportTrackingChoice } from './advertisingId';

const told = () => [
  recorder.callsTo('meta.setAdvertiserTrackingEnabled').at(-1),
  recorder.callsTo('firebaseAnalytics.setConsent').at(-1),
];
const consent = (agrees: boolean) => [
  [agrees],
  [{ analytics_storage: true, ad_storage: agrees, ad_user_data: agrees, ad_personalization: agrees }],
];

test.each([
  ['granted', true],
  ['denied', false],
  ['undetermined', false],
])('whoever’s answer to the tracking question is "%s" agrees: %s', async (status, agrees) => {
  recorder.answer('permissions.status', async () => status);
  await reportTrackingChoice();
  expect(told()).toEqual(consent(agrees));
});

test('the answer is passed on as soon as it is given', async () => {
  let status = 'undetermined';
  recorder.answer('permissions.status', async () => status);
  recorder.answer('permissions.request', async () => (status = 'granted'));
  await reportTrackingChoice();
  await fetchAdvertisingId();
  await new Promise(setImmediate);
  expect(told()).toEqual(consent(true));
});
