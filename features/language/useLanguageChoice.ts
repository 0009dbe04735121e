import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { apiClient } from '@/core/http/apiClient';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { orLook, settle } from '@/core/settle';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useOneAtATime } from '@/core/useOneAtATime';
import {
  createMivoConfig,
  useFetchLanguages,
  useUpdateLanguage,
  type LanguageSettingsState,
} from '@/libs/language-settings';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { findUpdatedProfile } from '../session/ownProfile';
import { buildPreferredLanguage, saveLanguageToStorage } from './preferredLanguage';

const api = createMivoConfig(apiClient);

interface LanguageChoiceOptions {
  /** Counts as selected until the person taps a row. */
  previousLanguageId: string | null;
  /** Leaves the screen. Not called when the person has left while the save ran. */
  onSaved: () => void | Promise<void>;
}

/** What onboarding and profile share: the list, the selection and the save. */
export function useLanguageChoice({ previousLanguageId, onSaved }: LanguageChoiceOptions) {
  const isInFront = useIsInFront();
  const { user, setUser } = useGlobalContext('user');
  const { showSnackbar, hideSnackbar } = useSnackbar();
  const { data, error, loading, isFetching, fetchLanguages } = useFetchLanguages(api);
  const { updateLanguage } = useUpdateLanguage(api);
  const [tappedId, handleLanguageSelect] = useState<string | null>(null);

  const languages = data?.transformed.languages ?? [];
  const selectedLanguageId = tappedId ?? previousLanguageId;

  const showFailure = (text: string) => showSnackbar(text, ...FAILURE_LOOK);

  async function finish() {
    const language = languages.find(({ id }) => id === selectedLanguageId);
    if (language) {
      const preferred = [buildPreferredLanguage(language)];
      setUser((current) => current && { ...current, preferred_languages: preferred });
      await saveLanguageToStorage(preferred);
    }
    if (isInFront()) await onSaved();
  }

  const [handleContinuePress, isUpdating] = useOneAtATime(async () => {
    if (selectedLanguageId === null || !user?.id) return;
    hideSnackbar();
    const update = updateLanguage({ languageId: selectedLanguageId, userId: String(user.id) });
    const look = () => findUpdatedProfile({ preferred_languages: [selectedLanguageId] });
    await settle(orLook<unknown>(update, look), {
      done: finish,
      refused: () => showFailure(Strings.LANGUAGE_UPDATE_ERROR),
      unknown: () => showFailure(Strings.NO_ANSWER_TRY_AGAIN),
    });
  });

  const state: LanguageSettingsState = {
    languages,
    hasFailed: error !== null,
    selectedLanguageId,
    previousLanguageId,
    isLoading: loading || (isFetching && languages.length === 0),
    isUpdating,
  };
  return { state, handleLanguageSelect, handleContinuePress, reload: () => void fetchLanguages() };
}
