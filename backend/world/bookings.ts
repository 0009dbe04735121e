import type { Medium } from './types';

/** One attempt to call a host. Times are ISO texts. */
export interface BookingRecord {
  id: number;
  /** Profile ids. */
  customerId: number;
  hostId: number;
  /** `BOOKING_TYPE`: 3 once an audio call has been switched to video. */
  type: 1 | 2 | 3;
  source: number;
  source_booking: number | null;
  /** `BOOKING_STATUS`. A host has missed those that end as 3, not picked. */
  status: number;
  ended_by: number | null;
  booked_at: string;
  /** How long each medium has been talked, and paid for. */
  seconds: Record<Medium, number>;
  /** What the customer has paid so far, gifts included. */
  coins: number;
  /** What the host has earned, in rupees. */
  earnings: number;
}
