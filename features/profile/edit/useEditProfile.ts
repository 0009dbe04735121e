import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Strings } from '@/constants/strings';
import { isCancellation, logError } from '@/core/errors';
import type { Interest } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { keyboard } from '@/platform/kits/keyboard';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { UserDetails } from '../../session/ownProfile';
import { checkPatterns } from '../profileConfig';
import { useProfileConfig } from '../useProfileConfig';
import { useUsernameField } from '../username/useUsernameField';
import { useUpdateUserDetailsMutation } from '../useUpdateUserDetailsMutation';
import { changesOf, mayBeSaved, valuesOf, type ProfileForm } from './profileForm';
import { useAvatarChoice } from './useAvatarChoice';
import { useEditProfileEvents } from './useEditProfileEvents';
import { useInterestCatalogue } from './useInterestCatalogue';

const UPDATE_FAILED = 'Unable to update. please try again.';

/** The state and actions of the profile form. */
export function useEditProfile() {
  const navigation = useNavigation();
  const { user, isLoggedIn, isHost, setUser, setIsProfileUsernameUpdate } = useGlobalContext(
    'user',
    'isLoggedIn',
    'isHost',
  );
  const { showSnackbar } = useSnackbar();
  const events = useEditProfileEvents();
  const { data: config, refetch: reloadConfig } = useProfileConfig(false);
  const update = useUpdateUserDetailsMutation();
  const catalogue = useInterestCatalogue();
  const avatar = useAvatarChoice();

  // A field follows the stored record until it is touched: the record may be read anew while somebody types.
  const stored = valuesOf(user);
  const username = useUsernameField(stored.name, config);
  const [typedDescription, setDescription] = useState<string>();
  const [chosenIds, setChosenIds] = useState<number[]>();
  const form: ProfileForm = {
    name: username.name,
    nameStatus: username.status,
    description: typedDescription ?? stored.description,
    interestIds: chosenIds ?? stored.interestIds,
    newAvatar: avatar.newAvatar,
  };

  const isShown = useIsFocused() && isLoggedIn && user !== null;
  const onShown = useEffectEvent(() => {
    void reloadConfig();
    events.viewed();
  });
  useEffect(() => {
    if (isShown) onShown();
  }, [isShown]);

  function typeName(text: string) {
    username.clearVerdict();
    username.changeName(text);
  }

  function pickSuggestion(name: string) {
    keyboard.dismiss();
    // One's own name is never judged, so nothing else would take the error away.
    if (name === stored.name) username.clearVerdict();
    username.changeName(name);
    events.tappedSuggestion();
  }

  function toggleInterest(interest: Interest) {
    events.tappedInterest(interest);
    const ids = form.interestIds;
    setChosenIds(ids.includes(interest.id) ? ids.filter((id) => id !== interest.id) : [...ids, interest.id]);
  }

  function save() {
    keyboard.dismiss();
    const changes = changesOf(form, stored);
    if (changes.description) {
      const { isValid, errorMessage } = checkPatterns(config, 'aboutYou', changes.description.trim());
      if (!isValid) return showSnackbar(errorMessage || UPDATE_FAILED, ...FAILURE_LOOK);
    }
    events.tappedUpdate(changes, avatar.active?.id);
    update.mutateAsync({ details: changes, options: { shouldInitializeApp: true } }).then(
      (answer) => answer && finish(changes),
      (error: unknown) => {
        if (isCancellation(error)) return;
        logError('Error updating the profile:', error);
        showSnackbar(UPDATE_FAILED, ...FAILURE_LOOK);
      },
    );
  }

  function finish(changes: UserDetails) {
    const { name, description, avatar_id, avatar_thumb_url } = changes;
    const chosen = catalogue.interests.filter(({ id }) => form.interestIds.includes(id));
    setIsProfileUsernameUpdate(true);
    setUser(
      (current) =>
        current && {
          ...current,
          name: name ?? current.name,
          description: description ?? current.description,
          interests: catalogue.interests.length > 0 ? chosen : current.interests,
          avatar_id: avatar_id ?? current.avatar_id,
          avatar_thumb_url: avatar_thumb_url ?? current.avatar_thumb_url,
        },
    );
    // The person may have gone back already, and then it would be another screen that closes.
    if (navigation.isFocused()) navigation.goBack();
    showSnackbar(Strings.PROFILE_UPDATED, ...SUCCESS_LOOK);
  }

  return {
    isLoading: catalogue.isLoading || avatar.isFirstLoad,
    config,
    form,
    username,
    carousel: avatar.carousel,
    interests: catalogue.interests,
    canSave: mayBeSaved(form, stored, config, isHost),
    isSaving: update.isPending,
    typeName,
    pickSuggestion,
    toggleInterest,
    setDescription,
    save,
  };
}
