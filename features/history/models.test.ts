import {
  transformCallLogSession,
  transformMissedCallApiResponse,
  transformTherapistResponse,
} from './callLogs/callLogModel';
import { transformPastSessionApiResponse } from './recent/pastSessionModel';
import type { SessionHistoryItem } from './sessionRows';

const part = { title: 'Calls', money_earned: 0 };

test.each<[string, Partial<SessionHistoryItem>, object]>([
  [
    'gaps get defaults',
    { duration: null },
    { duration: 0, isBlocked: -1, giftsCount: 0, expert: undefined, earnings: undefined },
  ],
  ['0 and the empty text are no gaps', { is_blocked: 0, duration: '' }, { isBlocked: 0, duration: '' }],
  [
    'availability has no default',
    { expert: { id: 7, stream_id: '5007', sessions: { audio: { coins_per_minute: 10 } } } },
    {
      expert: {
        streamId: '5007',
        sessions: { audio: { isAvailable: undefined, coinsPerMinute: 10 }, video: undefined },
      },
    },
  ],
  [
    'a host’s fields are carried',
    { customer: { user_id: 5002 }, earnings: { base: part, surge: part, gifts: part, total: part } },
    {
      customer: { userId: 5002, avatar: { id: null } },
      earnings: { total: { title: 'Calls', earnedMoney: 0 } },
    },
  ],
  [
    'a gap in the earnings costs no page',
    { earnings: { base: part } },
    { earnings: { base: { title: 'Calls' }, total: {} } },
  ],
])('a past session: %s', (_, row, model) =>
  expect(transformPastSessionApiResponse({ results: [{ id: 1, ...row }] }).results).toMatchObject([model]),
);

test('an appointment becomes a call-log row and keeps what a report needs', () => {
  const customer_profile = { user_id: 5002, is_blocked: 0 } as const;
  const appointment = { id: 1, booking_id: 9, appointment_date: 'Monday', starts_at: '2024-03-05T10:00:00Z' };
  const page = transformTherapistResponse({
    next: 'more',
    results: [{ ...appointment, customer_profile, money_earned: null }],
  });

  expect(page).toMatchObject({
    next: 'more',
    results: [
      {
        booking_id: 9,
        booking_date: 'Monday',
        customer: customer_profile,
        type: '',
        money_earned: 0,
        gifts_count: 0,
      },
    ],
  });
  expect(transformCallLogSession(page).results).toMatchObject([
    { bookedAt: new Date(appointment.starts_at), customer: { userId: 5002, isBlocked: false } },
  ]);
});

test.each([
  transformPastSessionApiResponse,
  transformCallLogSession,
  transformMissedCallApiResponse,
  transformTherapistResponse,
])('a body without a list fails its page, and a bare row does not (%#)', (transform) => {
  expect(() => transform({ next: null })).toThrow('no list');
  expect(transform({ results: [{ id: 1 }, { id: 2, customer: { avatar: null } }] }).results).toHaveLength(2);
});
