import type { NavigationAction } from '@react-navigation/native';
import { EventEmitterEvents } from '@/constants/appEvents';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { resetAction } from '@/core/navigation/navigationService';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import type { Snackbar } from '@/ui/snackbar/useSnackbar';

/** Builds the home anew, so that all its lists ask with the new language. */
export function navigateToHomeWithSnackbar(
  navigation: { dispatch(action: NavigationAction): void },
  showSnackbar: Snackbar['showSnackbar'],
): void {
  AppEventEmitter.emit(EventEmitterEvents.LANGUAGE_UPDATED);
  navigation.dispatch(resetAction(Redirect.HOME_SCREEN));
  showSnackbar(Strings.LANGUAGE_UPDATE_SUCCESS, ...SUCCESS_LOOK);
}
