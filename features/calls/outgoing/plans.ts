import { BOOKING_SOURCE } from '@/constants/enums';
import { watchPerson } from '@/core/state/person';
import type { Booking, BookingId, BookingType, SendBackParams } from '../booking';
import { hostBookings, type BookingRequest, type BookingService } from '../bookingRequests';
import type { Callee, DirectCallParams } from '../makeBooking';
import { callTypeOf } from '../medium';
import { directCallLog, searchLog, type LogStep } from './events';

/** What sets a direct call and a search apart. */
export interface Plan {
  service: BookingService;
  bookingType: BookingType;
  isTherapistCall: boolean;
  /** A search books the next host where a direct call gives up. */
  isSearch: boolean;
  /** Given the bookings that have come to nothing so far. */
  request: (tried: Booking[]) => BookingRequest;
  log: LogStep;
}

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
      send_back_params: held?.isSamePerson() ? held.params : null,
    }),
    log: searchLog(bookingType, initialSourceBookingId, isTherapistCall),
  };
}

// The server's word to a direct call goes with the search that follows it, on another screen.
let held: { params: SendBackParams; isSamePerson: () => boolean } | null = null;

export function storeSendBackParams(params: SendBackParams): void {
  held = { params, isSamePerson: watchPerson() };
}

export function clearSendBackParams(): void {
  held = null;
}
