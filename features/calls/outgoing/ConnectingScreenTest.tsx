import { BOOKING_SOURCE } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { Booking } from '../booking';
import { CallScreenTest } from '../inCall/CallScreenTest';
import { FindingWellnessBuddyLayout } from '../waiting/FindingWellnessBuddyLayout';
import { useCallConnection } from './useCallConnection';

/** Calls one chosen host, and becomes the call when she answers. */
export function ConnectingScreenTest({ route, navigation }: ScreenProps<'ConnectingScreenTest'>) {
  const { expert, bookingType, source } = route.params;
  // Whoever calls from a chat wants that host and no other, and returns to the chat.
  const isFromChat = source === BOOKING_SOURCE.CHAT;
  const moveToPreviousScreen = () => navigation.goBack();
  const { showSnackbar } = useSnackbar();

  function returnToChat(why: string) {
    showSnackbar(why, ...FAILURE_LOOK);
    moveToPreviousScreen();
  }

  function goToFindNewHost(booking: Booking) {
    if (isFromChat) return returnToChat(Strings.HOST_IS_CURRENTLY_BUSY(expert.name ?? ''));
    const sourceBookingId = booking.id ?? null;
    navigation.replace('FindNewHostScreen', { expert, bookingType, source, sourceBookingId });
  }

  const { inCall, cancelCall } = useCallConnection({
    ...route.params,
    onNotFound: goToFindNewHost,
    onRejected: goToFindNewHost,
    onCallNotCreated: (booking) =>
      isFromChat ? returnToChat(Strings.CALL_NOT_PLACED) : goToFindNewHost(booking),
    onCancelled: moveToPreviousScreen,
    onFailed: moveToPreviousScreen,
    onFinished(bookingData) {
      if (isFromChat) moveToPreviousScreen();
      // In this route's place: a checkout above it stays in front.
      else navigation.replace('ListenerFeedbackScreen', { bookingData });
    },
  });

  return inCall ? (
    <CallScreenTest {...inCall} />
  ) : (
    <FindingWellnessBuddyLayout
      title={Strings.CONNECTING}
      subtitle={Strings.PLEASE_WAIT_WE_ARE_CONNECTING_YOU_WITH(expert.name ?? '')}
      image={expert.profile_pic}
      buttonName={Strings.CANCEL}
      onPress={cancelCall}
    />
  );
}
