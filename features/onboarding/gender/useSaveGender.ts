import { useState } from 'react';
import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { Strings } from '@/constants/strings';
import { logError } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { saveData } from '@/core/storage/storage';
import { ABOVE_BOTTOM_BUTTON, FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { useUpdateUserDetails } from '../../profile/useUpdateUserDetails';
import type { GenderOption } from '../useFetchGender';
import { useGoToStep } from '../useGoToStep';

export function useSaveGender() {
  const { user, setUser } = useGlobalContext('user');
  const { updateUserDetails, error } = useUpdateUserDetails();
  const { showSnackbar, hideSnackbar } = useSnackbar();
  const goToStep = useGoToStep();
  // Not the request's own flag: that falls while the answer is still being stored.
  const [isSaving, setSaving] = useState(false);

  async function saveGender({ id, image }: GenderOption) {
    logTapEvent(AnalyticsConstants.TAP_CONTINUE_GENDER_SCREEN, {
      screen_name: Redirect.GENDER_SELECTION_SCREEN,
      user_name: user?.name,
      gender: id,
    });
    hideSnackbar();
    setSaving(true);
    const response = await updateUserDetails({ gender: id, profile_pic: image }).catch((failure) => {
      logError('Failed to save the gender:', failure);
      return null;
    });
    if (response === undefined) return; // cancelled: the screen is gone
    if (response?.status !== 200) {
      setSaving(false);
      showSnackbar(Strings.SOMETHING_WENT_WRONG, ...FAILURE_LOOK, ABOVE_BOTTOM_BUTTON);
      return;
    }

    // The update has brought the rest of the answer, the gender included, into the global user.
    const { profile_pic = 'NA', avatar_id = null } = response.data;
    await saveData(STORAGE_KEYS.AVATAR_THUMB_URL, profile_pic);
    setUser((current) => current && { ...current, avatar_thumb_url: profile_pic, avatar_id });
    await goToStep(Redirect.LANGUAGE_SELECTION_SCREEN);
  }

  return { saveGender, isSaving, error };
}
