import { useEffect, useEffectEvent } from 'react';
import { Redirect } from '@/constants/routes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { LanguageSelection } from '../../language/LanguagePage';
import { useLanguageChoice } from '../../language/useLanguageChoice';
import { useGoToStep } from '../useGoToStep';
import { useTrack } from './useTrack';

export function useLanguageSelection(): LanguageSelection {
  const { user } = useGlobalContext('user');
  const goToStep = useGoToStep();
  const { trackScreenView, trackContinuePress, trackBackPress } = useTrack();
  const { state, reload, ...actions } = useLanguageChoice({
    previousLanguageId: null,
    onSaved: () => goToStep(Redirect.HOME_SCREEN),
  });

  const hasUser = user !== null;
  const logView = useEffectEvent(() => trackScreenView(user));
  useEffect(() => {
    if (hasUser) logView();
  }, [hasUser]);

  return {
    state,
    reload,
    actions: { ...actions, handleBackPress: () => goToStep(Redirect.GENDER_SELECTION_SCREEN) },
    eventsActions: {
      trackContinuePressed: () => trackContinuePress(state.selectedLanguageId, user),
      trackBackPressed: trackBackPress,
    },
  };
}
