import { analyticsDebugEventStore } from './analyticsDebugEventStore';
import { MAX_ENTRIES } from './cappedList';
import { maskSecrets } from './maskSecrets';
import { WebSocketTracker } from './WebSocketTracker';

test.each([
  [
    { 'JWT-AUTHORIZATION': 'Bearer abc', 'Service-Type': '2' },
    { 'JWT-AUTHORIZATION': '***', 'Service-Type': '2' },
  ],
  [
    { id: 1, jwt: { access: 'a' }, list: [{ stream_token: 'b' }] },
    { id: 1, jwt: '***', list: [{ stream_token: '***' }] },
  ],
  ['{"access":"a","refresh":"b","otp_provider":1}', '{"access":"***","refresh":"***","otp_provider":1}'],
  ['wss://host/ws/availability?token=a.b-c&language=2', 'wss://host/ws/availability?token=***&language=2'],
  [
    { otp: '123456', authorization_code: 'a', code_verifier: 'b', app_version_code: 7 },
    { otp: '***', authorization_code: '***', code_verifier: '***', app_version_code: 7 },
  ],
  ['{not json', '{not json'],
])('%j is kept as %j', (value, masked) => expect(maskSecrets(value)).toEqual(masked));

test('the logs drop their oldest entries', () => {
  const tracker = WebSocketTracker.getInstance();
  for (let n = 0; n <= MAX_ENTRIES; n++) {
    tracker.log('receive', String(n));
    analyticsDebugEventStore.post(String(n), [], []);
  }
  const newestFirst = Array.from({ length: MAX_ENTRIES }, (_, n) => String(MAX_ENTRIES - n));
  expect(tracker.getLogs().map(({ url }) => url)).toEqual(newestFirst);
  expect(analyticsDebugEventStore.getAllEvents().map(({ eventName }) => eventName)).toEqual(newestFirst);
});
