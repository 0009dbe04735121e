import { setUserProperties } from '@/analytics/events';
import type { BOOKING_SOURCE, BOOKING_TYPE, CodeOf } from '@/constants/enums';
import { Redirect } from '@/constants/routes';
import type { FeedCard } from '@/core/models/host';
import type { StoredUser } from '@/core/models/user';
import type { Destination } from '@/core/navigation/routeTypes';

export type BookingType = CodeOf<typeof BOOKING_TYPE>;

export interface BookingRequest {
  type: BookingType;
  expert: FeedCard;
  /** The position of the host's card in its list. */
  index: number;
  source: CodeOf<typeof BOOKING_SOURCE>;
}

/** Opens the screen that places the booking. Even an audio call needs the camera: it may be switched to video. */
export function makeBooking(
  cameraGranted: boolean,
  microphoneGranted: boolean,
  { type, expert, index, source }: BookingRequest,
  user: StoredUser | null,
  navigation: { navigate(...destination: Destination): void },
  routeName: typeof Redirect.CALL_SCREEN,
  _screenName?: string,
  done?: () => void,
): void {
  setUserProperties({
    user_id: user?.user_id ?? 'unknown',
    audio_permission: microphoneGranted,
    video_permission: cameraGranted,
  });
  if (cameraGranted && microphoneGranted)
    navigation.navigate(routeName, { bookingType: type, expert, source, index });
  else navigation.navigate(Redirect.PERMISSION_GUIDE_SCREEN, { source, index, expert });
  done?.();
}
