import type { BookingId, BookingType } from './booking';
import type { BookingSource, Callee, DirectCallParams, MakeBookingParams } from './makeBooking';

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    PermissionsGuideScreen: Omit<MakeBookingParams, 'type'> | undefined;
    ConnectingScreenTest: DirectCallParams;
    FindNewHostScreen: {
      /** Who did not take the call. */
      expert: Callee;
      bookingType: BookingType;
      source?: BookingSource | null;
      sourceBookingId: BookingId | null;
    };
    FindingRandomHostTest: {
      bookingType: BookingType;
      exclude_experts?: Callee['id'][];
      sourceBookingIdFromFeed?: BookingId | null;
    };
    NoRandomHostFoundScreen: { isTherapistFlow?: boolean } | undefined;
  }
}
