import { Strings } from '@/constants/strings';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { CallScreenTest } from '../inCall/CallScreenTest';
import { FindingWellnessBuddyLayout } from '../waiting/FindingWellnessBuddyLayout';
import { useRandomCallConnection } from './useCallConnection';

/** Looks for any free host, and becomes the call when one answers. */
export function FindingRandomHostTest({ route, navigation }: ScreenProps<'FindingRandomHostTest'>) {
  const { bookingType, exclude_experts, sourceBookingIdFromFeed } = route.params;
  const goHome = () => navigation.replace('HomeScreen');

  const { inCall, cancelCall } = useRandomCallConnection({
    bookingType,
    initialExcludeExperts: exclude_experts,
    initialSourceBookingId: sourceBookingIdFromFeed,
    onNotFound: () => navigation.replace('NoRandomHostFoundScreen'),
    onCancelled: goHome,
    onFailed: goHome,
    onFinished: (bookingData) => navigation.replace('ListenerFeedbackScreen', { bookingData }),
  });

  return inCall ? (
    <CallScreenTest {...inCall} />
  ) : (
    <FindingWellnessBuddyLayout
      title={Strings.FINDING_A_WELLNESS_BUDDY_FOR_YOU}
      subtitle={Strings.PLEASE_WAIT_WHILE_WE_FOUND_YOU_A_NEW_WELLNESS_BUDDY}
      buttonName={Strings.CANCEL}
      onPress={cancelCall}
    />
  );
}
