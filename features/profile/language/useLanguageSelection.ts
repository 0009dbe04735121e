import { useNavigation } from '@react-navigation/native';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { LanguageSelection } from '../../language/LanguagePage';
import { navigateToHomeWithSnackbar } from '../../language/navigateToHomeWithSnackbar';
import { useLanguageChoice } from '../../language/useLanguageChoice';
import { useTrack } from './useTrack';

export function useLanguageSelection({ source }: { source: string | undefined }): LanguageSelection {
  const navigation = useNavigation();
  const { user } = useGlobalContext('user');
  const { showSnackbar } = useSnackbar();
  const { trackLanguageSelect, trackContinuePress, trackBackPress } = useTrack();
  const { state, reload, ...actions } = useLanguageChoice({
    previousLanguageId: user?.preferred_languages?.[0]?.id?.toString() ?? null,
    onSaved: () =>
      source === AnalyticsConstants.PROFILE_SCREEN
        ? navigateToHomeWithSnackbar(navigation, showSnackbar)
        : navigation.goBack(),
  });

  return {
    state,
    reload,
    actions: { ...actions, handleBackPress: () => navigation.goBack() },
    eventsActions: {
      trackLanguageSelect,
      trackContinuePressed: () => trackContinuePress(state.selectedLanguageId, source),
      trackBackPressed: () => trackBackPress(source),
    },
  };
}
