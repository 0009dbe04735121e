import type { BookingRequest, BookingType } from './makeBooking';

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    PermissionsGuideScreen: Omit<BookingRequest, 'type'> | undefined;
    ConnectingScreenTest: Omit<BookingRequest, 'type'> & { bookingType: BookingType };
    FindNewHostScreen: undefined;
    FindingRandomHostTest: undefined;
    NoRandomHostFoundScreen: undefined;
    CallScreen: undefined;
  }
}
