import { queryClient } from '@/core/query/queryClient';
import { handleSessionSocketMessage } from './sessionMessages';

const key = ['PastSessions', { isHost: false }];
const on = { is_available: true };
const off = { is_available: false };

const pagesOf = (...rows: (object | null)[]) => ({
  pageParams: [],
  pages: rows.map((row) => ({ raw: { next: null, results: [row] }, transformed: [] })),
});
const send = (message: object) =>
  handleSessionSocketMessage({ data: JSON.stringify({ expert_id: 7, is_busy: false, ...message }) });

const expert = (fields: object) => ({ expert: { id: 7, is_busy: false, ...fields } });
const therapist = (video: object, is_busy = false) => ({
  therapist_profile: { expert_profile_id: 7, is_busy, sessions: { video } },
});

afterEach(() => queryClient.clear());

test.each([
  [
    expert(on),
    { status: 'BUSY', is_busy: true, busy_till: 'soon' },
    expert({ ...off, is_busy: true, busy_till: 'soon' }),
  ],
  [expert(off), { status: 'AVAILABLE' }, expert(on)],
  [expert(off), { status: null }, expert(on)],
  [expert(off), { audio_availability: true }, expert({ ...on, sessions: { audio: on } })],
  [expert(on), { audio_availability: false }, expert({ ...off, sessions: { audio: off } })],
  [
    expert({ ...on, sessions: { video: on } }),
    { status: 'BUSY', audio_availability: false },
    expert({ ...on, sessions: { audio: off, video: on } }),
  ],
  [therapist(on), { status: 'BUSY', is_busy: true }, therapist(off, true)],
  [therapist(off, true), { status: 'AVAILABLE' }, therapist(off)],
  [therapist(off), { video_availability: true }, therapist(on)],
  [therapist(on), { video_availability: true, is_busy: true }, therapist(off, true)],
  [therapist(on), { audio_availability: false }, therapist(on)],
])('the row %j and the message %j', (row, message, expected) => {
  const stranger = expert({ id: 8, ...on });
  queryClient.setQueryData(key, pagesOf(stranger, null, row));
  send(message);
  expect(queryClient.getQueryData(key)).toEqual(pagesOf(stranger, null, expected));
});

test('a message creates no pages, and hides no failed load', async () => {
  send({ status: 'BUSY' });
  expect(queryClient.getQueryState(key)).toBeUndefined();

  queryClient.setQueryData(key, pagesOf(expert(on)));
  const fails = { queryKey: key, queryFn: () => Promise.reject(new Error('Network Error')), staleTime: 0 };
  await queryClient.fetchQuery(fails).catch(() => {});
  send({ status: 'BUSY', is_busy: true });
  expect(queryClient.getQueryState(key)).toMatchObject({
    data: pagesOf(expert({ ...off, is_busy: true })),
    status: 'error',
    isInvalidated: true,
  });
});
