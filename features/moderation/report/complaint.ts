import type { TimedSession } from '../callDurations';

// The rules of a report or a block.

type Id = number | string | null;

export const SUMMARY_LIMIT = 100;

/** What a complaint is about: a row of the session history, or a chat as `{ userId, entityId }`. */
export interface ComplaintSubject extends TimedSession {
  id?: Id;
  /** Therapists' rows only, whose `id` is the appointment's. */
  booking_id?: Id;
  booking_date?: string | null;
  booked_at?: string | null;
  customer?: { user_id?: Id } | null;
  expert?: { id?: Id; stream_id?: Id } | null;
  userId?: Id;
  entityId?: Id;
}

export interface Complaint {
  entityType: 'booking' | 'chat';
  subject: ComplaintSubject;
  isBlock: boolean;
  isHost: boolean;
  isTherapist: boolean;
}

export interface Choice {
  reasonId: number | null;
  summary: string;
}

export interface BlockReportPayload {
  accused_user: number;
  entity_type: Complaint['entityType'];
  entity_id: Id | undefined;
  reason: number | null;
  other_reason: string;
  is_blocked: boolean;
}

/** A host has two ids: the server accuses by the stream id, events count by the profile's. */
export function otherPerson({ entityType, subject, isHost }: Complaint, hostId: 'id' | 'stream_id') {
  if (entityType === 'chat') return subject.userId;
  return isHost ? subject.customer?.user_id : subject.expert?.[hostId];
}

function entityIdOf({ entityType, subject, isTherapist }: Complaint) {
  if (entityType === 'chat') return subject.entityId;
  return isTherapist ? subject.booking_id : subject.id;
}

export const payloadOf = (complaint: Complaint, { reasonId, summary }: Choice): BlockReportPayload => ({
  accused_user: Number(otherPerson(complaint, 'stream_id')),
  entity_type: complaint.entityType,
  entity_id: entityIdOf(complaint),
  reason: reasonId,
  other_reason: summary,
  is_blocked: complaint.isBlock,
});

export const withOtherLast = <Reason extends { id: number }>(reasons: Reason[], otherId: number) => [
  ...reasons.filter(({ id }) => id !== otherId),
  ...reasons.filter(({ id }) => id === otherId).slice(0, 1),
];

export const choose = ({ summary }: Choice, reasonId: number, otherId: number): Choice => ({
  reasonId,
  summary: reasonId === otherId ? summary : '',
});

export const isComplete = ({ reasonId, summary }: Choice, otherId: number) =>
  reasonId !== null && (reasonId !== otherId || summary.trim() !== '');
