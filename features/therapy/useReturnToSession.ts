import { StackActions, useNavigation } from '@react-navigation/native';
import { EventEmitterEvents } from '@/constants/appEvents';
import { Redirect } from '@/constants/routes';
import { TherapistStrings } from '@/constants/therapistStrings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { navigateTo } from '@/core/navigation/navigationService';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { Booking } from '../calls/booking';
import { noteRunningSession } from './appointmentRequests';

/** Leads to the card of the session that runs without this phone, from where it is rejoined or ended. */
export function useReturnToSession() {
  const { showSnackbar } = useSnackbar();
  return () => {
    navigateTo(Redirect.HOME);
    AppEventEmitter.emit(EventEmitterEvents.SHOW_THERAPISTS);
    showSnackbar(TherapistStrings.SESSION_STILL_RUNS, ...FAILURE_LOOK);
  };
}

/** For a call's screen: the one exit while a session runs on, wherever it was begun. */
export function useSessionExit() {
  const navigation = useNavigation();
  const returnToSession = useReturnToSession();
  return (session?: Booking) => {
    if (session) noteRunningSession(session);
    // Nobody else may take a call's screen away.
    navigation.dispatch(StackActions.replace(Redirect.HOME_SCREEN));
    returnToSession();
  };
}
