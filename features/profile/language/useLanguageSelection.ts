import { useNavigation } from '@react-navigation/native';
import { logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { EventEmitterEvents } from '@/constants/appEvents';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { resetAction } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { LanguageSelection } from '../../language/LanguagePage';
import { useLanguageChoice } from '../../language/useLanguageChoice';

const screen = { screen_name: AnalyticsConstants.LANGUAGE_SCREEN };

export function useLanguageSelection({ source }: { source: string | undefined }): LanguageSelection {
  const navigation = useNavigation();
  const { user } = useGlobalContext('user');
  const { showSnackbar } = useSnackbar();
  const isFromMenu = source === AnalyticsConstants.PROFILE_SCREEN;
  const { state, reload, ...actions } = useLanguageChoice({
    previousLanguageId: user?.preferred_languages?.[0]?.id?.toString() ?? null,
    onSaved: () => (isFromMenu ? navigateToHomeWithSnackbar() : navigation.goBack()),
  });

  /** Builds the home anew, so that all its lists ask with the new language. */
  function navigateToHomeWithSnackbar() {
    AppEventEmitter.emit(EventEmitterEvents.LANGUAGE_UPDATED);
    navigation.dispatch(resetAction(Redirect.HOME_SCREEN));
    showSnackbar(Strings.LANGUAGE_UPDATE_SUCCESS, ...SUCCESS_LOOK);
  }

  const inFlow = {
    ...screen,
    label: isFromMenu ? AnalyticsConstants.PROFILE_EDIT_FLOW : AnalyticsConstants.ONBOARDING_FLOW,
  };
  const view = { ...inFlow, user_id: user?.user_id?.toString() };
  useViewEvent(AnalyticsConstants.VIEWED_LANGUAGE_SCREEN, view);

  return {
    state,
    reload,
    actions: { ...actions, handleBackPress: () => navigation.goBack() },
    eventsActions: {
      trackLanguageSelect: ({ id }) =>
        logTapEvent(AnalyticsConstants.TAP_LANGUAGE_OPTION, { ...screen, selected_language: id }),
      trackContinuePressed: () =>
        logTapEvent(AnalyticsConstants.TAP_CONTINUE_LANGUAGE, {
          ...inFlow,
          selected_language: state.selectedLanguageId,
        }),
      trackBackPressed: () => logTapEvent(AnalyticsConstants.TAP_BACK, inFlow),
    },
  };
}
