import type { Booking } from './booking';
import { ringOptionsOf } from './setupCall';

test.each<[Partial<Booking>, boolean, object]>([
  [
    { auto_cancel_timeout_ms: 5000, incoming_call_timeout_ms: 5001 },
    false,
    { autoCancelTimeoutMs: 15_000, incomingCallTimeoutMs: 5001 },
  ],
  [{ auto_cancel_timeout_ms: 5001 }, false, { autoCancelTimeoutMs: 5001, incomingCallTimeoutMs: 15_000 }],
  [
    { settings: { participant_rejoin_waiting_timeout_ms: 0, participant_offline_waiting_timeout_ms: 9000 } },
    false,
    {
      custom: {
        timer: 0,
        participant_rejoin_waiting_timeout_ms: 30_000,
        participant_offline_waiting_timeout_ms: 9000,
      },
    },
  ],
  [{ settings: { inactivity_timeout_seconds: 0 } }, true, { inactivityTimeoutSeconds: 0 }],
  [{}, true, { inactivityTimeoutSeconds: 900, custom: { isTherapistCall: true } }],
])('a booking with %j (therapy: %s) rings with %j', (fields, isTherapistCall, expected) => {
  expect(ringOptionsOf({ id: 1, ...fields }, '2', isTherapistCall)).toMatchObject(expected);
});
