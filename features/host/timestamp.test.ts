import { noteServerTime } from '@/core/serverClock';
import { getCurrentTimestampWithMicroSec } from './timestamp';

test.each([
  [-330, '2024-03-05T09:07:02.045000+05:30'],
  [0, '2024-03-05T03:37:02.045000+00:00'],
  [300, '2024-03-04T22:37:02.045000-05:00'],
  [210, '2024-03-05T00:07:02.045000-03:30'],
])('%i minutes behind UTC it is %s', (minutesBehind, expected) => {
  jest.useFakeTimers({ now: Date.parse('2024-03-05T03:37:02.045Z') });
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(minutesBehind);
  expect(getCurrentTimestampWithMicroSec()).toBe(expected);
});

test('on a phone whose clock is a day ahead it is the server’s', () => {
  jest.useFakeTimers({ now: Date.parse('2024-03-06T03:37:02Z') });
  noteServerTime('Tue, 05 Mar 2024 03:37:02 GMT', Date.now());
  expect(new Date(getCurrentTimestampWithMicroSec()).toISOString()).toBe('2024-03-05T03:37:02.000Z');
});
