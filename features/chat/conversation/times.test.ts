import { noteServerTime } from '@/core/serverClock';
import { getDayLabel, getLastOnlineString } from './times';

// A Thursday, in local time.
beforeAll(() => jest.useFakeTimers({ now: new Date('2024-03-14T02:30:00') }));
afterAll(() => jest.useRealTimers());

test.each([
  [undefined, ''],
  ['never', ''],
  ['2024-03-14T02:29:01', 'Last Active Just now'],
  ['2024-03-14T02:29:00', 'Last Active 1 min ago'],
  ['2024-03-14T01:30:01', 'Last Active 59 mins ago'],
  ['2024-03-14T01:30:00', 'Last Active 1 hour ago'],
  ['2024-03-14T00:00:00', 'Last Active 2 hours ago'],
  ['2024-03-13T23:30:00', 'Last Active Yesterday at 11:30 PM'],
  ['2024-03-05T09:05:00', 'Last Active 05 Mar at 9:05 AM'],
])('last seen at %s: "%s"', (time, text) => expect(getLastOnlineString(time)).toBe(text));

test.each([
  ['2024-03-14T00:00:00', 'Today'],
  ['2024-03-13T23:59:59', 'Yesterday'],
  ['2024-03-08T00:00:00', 'Friday'],
  ['2024-03-07T23:59:59', '7 Mar 2024'],
])('a message of %s stands under "%s"', (time, text) => expect(getDayLabel(time)).toBe(text));

test.each([
  ['ahead', '2024-03-15T02:30:00'],
  ['behind', '2024-03-13T02:30:00'],
])('a phone whose clock is a day %s still knows today', (_, phonesTime) => {
  jest.setSystemTime(new Date(phonesTime));
  noteServerTime(new Date('2024-03-14T02:30:00').toUTCString(), Date.now());
  expect(getLastOnlineString('2024-03-14T00:00:00')).toBe('Last Active 2 hours ago');
  expect(getDayLabel('2024-03-13T23:59:59')).toBe('Yesterday');
});
