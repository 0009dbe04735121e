import { getCallDurations } from '../callDurations';
import { payloadOf, type Complaint } from './complaint';

const row = { id: 7, booking_id: 70, customer: { user_id: 5002 }, expert: { id: 4, stream_id: '5004' } };
const chat = { userId: '5009', entityId: 31 };
const customer = { isHost: false, isTherapist: false };
const host = { isHost: true, isTherapist: false };
const therapist = { isHost: true, isTherapist: true };

test.each([
  ['a customer’s session', customer, 'booking', row, 5004, 7],
  ['a host’s session', host, 'booking', row, 5002, 7],
  ['a therapist’s session', therapist, 'booking', row, 5002, 70],
  ['a customer’s chat', customer, 'chat', chat, 5009, 31],
  ['a therapist’s chat', therapist, 'chat', chat, 5009, 31],
] as const)(
  '%s names the accused and the entity',
  (_, role, entityType, subject, accused_user, entity_id) => {
    const complaint: Complaint = { ...role, entityType, subject, isBlock: false };
    expect(payloadOf(complaint, { reasonId: 2, summary: '' })).toMatchObject({
      accused_user,
      entity_type: entityType,
      entity_id,
    });
  },
);

test.each([
  [{ duration: { audio: 120 } }, 120, 0],
  [{ duration: '3 min', type: 'Audio' }, '3 min', 0],
  [{ duration: '3 min', type: 'Video' }, 0, '3 min'],
  [{ duration: '3 min', type: '' }, undefined, undefined],
  [{ duration: 180, type: 'Audio' }, undefined, undefined],
  [{ duration: null }, undefined, undefined],
])('the durations of %j', (session, audioDuration, videoDuration) =>
  expect(getCallDurations(session)).toEqual({ audioDuration, videoDuration }),
);
