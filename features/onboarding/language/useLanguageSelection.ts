import { logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { Redirect } from '@/constants/routes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { LanguageSelection } from '../../language/LanguagePage';
import { useLanguageChoice } from '../../language/useLanguageChoice';
import { useGoToStep } from '../useGoToStep';

const screen = { screen_name: AnalyticsConstants.LANGUAGE_SCREEN };

export function useLanguageSelection(): LanguageSelection {
  const { user } = useGlobalContext('user');
  const goToStep = useGoToStep();
  const { state, reload, ...actions } = useLanguageChoice({
    previousLanguageId: null,
    onSaved: () => goToStep(Redirect.HOME_SCREEN),
  });
  const byPerson = { ...screen, user_name: user?.name, gender: user?.gender };

  useViewEvent(AnalyticsConstants.VIEWED_LANGUAGE_SCREEN, byPerson, user !== null);

  const trackContinuePressed = () =>
    logTapEvent(AnalyticsConstants.TAP_CONTINUE_LANGUAGE, {
      ...byPerson,
      avatar_id: user?.avatar_id,
      interests: user?.interests,
      summary: user?.description,
      preferred_languages: [Number(state.selectedLanguageId)],
    });

  return {
    state,
    reload,
    actions: { ...actions, handleBackPress: () => goToStep(Redirect.GENDER_SELECTION_SCREEN) },
    eventsActions: {
      trackContinuePressed,
      trackBackPressed: () => logTapEvent(AnalyticsConstants.TAP_BACK, screen),
    },
  };
}
