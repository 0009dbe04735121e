import { useState } from 'react';
import { BOOKING_STATUS } from '@/constants/enums';
import type { Booking } from '../booking';
import { useCallCustomData } from '../CallScope';

/** The owner's booking, until the call carries a newer one that is ongoing: after the accept, and after a switch. */
export function useHeldBooking(bookingData: Booking | null): Booking | null {
  const { bookingDetails } = useCallCustomData();
  const [held, setHeld] = useState(bookingData);
  const latest = bookingDetails?.status === BOOKING_STATUS.ONGOING ? bookingDetails : held;
  if (latest !== held) setHeld(latest);
  return latest;
}
