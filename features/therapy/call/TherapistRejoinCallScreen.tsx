import { View } from 'react-native';
import { TherapistStrings } from '@/constants/therapistStrings';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { TavunActivityIndicator } from '@/ui/TavunActivityIndicator';
import { pageStyles } from '../look';
import { SessionFrame } from './SessionFrame';
import { useRejoinCall } from './useRejoinCall';

/** Either side's way back into a session. Its clock has run on meanwhile. */
export function TherapistRejoinCallScreen({ route, navigation }: ScreenProps<'TherapistRejoinCallScreen'>) {
  const { externalCallId, bookingData } = route.params;
  const { isTherapist } = useGlobalContext('isTherapist');
  const { showSnackbar } = useSnackbar();

  const inCall = useRejoinCall({
    externalCallId,
    bookingData,
    onFinished: () =>
      isTherapist
        ? navigation.goBack()
        : navigation.replace('ListenerFeedbackScreen', { bookingData, isTherapistCall: true }),
    onJoinFailed() {
      showSnackbar(TherapistStrings.REJOIN_FAILED, ...FAILURE_LOOK);
      navigation.goBack();
    },
  });

  return (
    <SessionFrame inCall={inCall && { ...inCall, callStartedAt: bookingData.created_on }}>
      <View style={pageStyles.page}>
        <TavunActivityIndicator isLoading message="Rejoining call..." />
      </View>
    </SessionFrame>
  );
}
