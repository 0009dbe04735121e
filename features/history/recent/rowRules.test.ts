import type { PastHost } from '../sessionRows';
import { hasSwitchedOff, isMediumOn, showsChatButton, showsChatOption, sublineOf } from './rowRules';

const host = (audio: boolean | undefined, video: boolean, more?: Partial<PastHost>): PastHost => ({
  id: 1,
  stream_id: '5001',
  is_available: Boolean(audio || video),
  is_chat_enabled: true,
  sessions: { audio: { is_available: audio }, video: { is_available: video } },
  ...more,
});

test.each([
  ['online for audio', host(true, false), true, ['audio', 'chat option']],
  ['switched off', host(false, false), true, ['chat button', 'tooltip']],
  ['busy', host(true, true, { is_available: false }), true, ['chat button', 'chat option']],
  ['busy, with chat off in the app', host(true, true, { is_available: false }), false, []],
  ['switched off, and takes no chats', host(false, false, { is_chat_enabled: false }), true, ['tooltip']],
  ['silent about a medium', host(undefined, false), true, ['chat button']],
  ['without sessions', host(true, true, { sessions: null }), false, []],
])('a host who is %s', (_, expert, isChatEnabled, expected) => {
  const offered = {
    audio: isMediumOn(expert, 'audio'),
    video: isMediumOn(expert, 'video'),
    'chat button': showsChatButton(expert, isChatEnabled),
    'chat option': showsChatOption(expert, isChatEnabled),
    tooltip: hasSwitchedOff({ id: 1, expert }),
  };
  expect(Object.entries(offered).flatMap(([name, isOffered]) => (isOffered ? name : []))).toEqual(expected);
});

const booked_at = new Date('2024-03-05T21:05').toISOString();

test.each([
  [{ booked_at, duration: '5m' }, '09:05 PM • 5m'],
  [{ booked_at, duration: { audio: '3m', video: '12m' } }, '09:05 PM • 3m + 12m'],
  [{ booked_at: 'soon', duration: '5m' }, '5m'],
  [{ booked_at, duration: null }, ''],
])('the line under the name of %j', (row, line) => expect(sublineOf({ id: 1, ...row })).toBe(line));
