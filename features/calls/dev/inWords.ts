import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';

export const nameOf = (table: Record<string, number>, code: unknown) =>
  Object.keys(table).find((name) => table[name] === code);

/** What a test reads of a booking's update: "REJECTED by HOST", or "ONGOING", which nobody has ended. */
export const inWords = (status: unknown, endedBy: unknown) =>
  `${nameOf(BOOKING_STATUS, status)}${endedBy === null ? '' : ` by ${nameOf(BOOKING_ENDED_BY, endedBy)}`}`;
