import { BOOKING_SOURCE } from '@/constants/enums';
import type { BookingId, BookingType } from '../booking';
import { hostBookings, type BookingService } from '../bookingRequests';
import type { Callee, DirectCallParams } from '../makeBooking';
import { callTypeOf } from '../medium';
import { directCallLog, searchLog } from './events';
import type { Plan } from './outgoingCall';
import { getSendBackParams } from './sendBackParams';

/** Therapy brings its own service; without one, hosts are booked. */
interface Kind {
  service?: BookingService;
  isTherapistCall?: boolean;
}

export interface DirectCall extends DirectCallParams, Kind {}

export interface Search extends Kind {
  bookingType: BookingType;
  initialExcludeExperts?: Callee['id'][];
  initialSourceBookingId?: BookingId | null;
}

export function directCallPlan({
  service = hostBookings,
  isTherapistCall = false,
  ...params
}: DirectCall): Plan {
  const { expert, bookingType, source } = params;
  return {
    service,
    bookingType,
    isTherapistCall,
    isSearch: false,
    request: () => ({
      expertId: expert.id,
      bookingSource: source,
      bookingType,
      metadata: { call_type: callTypeOf(bookingType) },
    }),
    log: directCallLog(params, isTherapistCall),
  };
}

export function searchPlan({
  service = hostBookings,
  isTherapistCall = false,
  bookingType,
  initialExcludeExperts = [],
  initialSourceBookingId = null,
}: Search): Plan {
  return {
    service,
    bookingType,
    isTherapistCall,
    isSearch: true,
    request: (tried) => ({
      bookingSource: BOOKING_SOURCE.RANDOM,
      bookingType,
      exclude_experts: [...initialExcludeExperts, ...tried.flatMap(({ expert }) => expert?.id ?? [])],
      source_booking: initialSourceBookingId ?? tried[0]?.id ?? null,
      metadata: { call_type: callTypeOf(bookingType) },
      send_back_params: getSendBackParams(),
    }),
    log: searchLog(bookingType, initialSourceBookingId, isTherapistCall),
  };
}
