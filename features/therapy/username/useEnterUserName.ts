import { Status } from '@/constants/enums';
import { TherapistStrings } from '@/constants/therapistStrings';
import { attempt, serverMessageOf } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { watchPerson } from '@/core/state/person';
import { keyboard } from '@/platform/kits/keyboard';
import { useProfileConfig } from '../../profile/useProfileConfig';
import { isWellFormedUsername, useUsernameField } from '../../profile/username/useUsernameField';
import { useUpdateUserDetailsMutation } from '../../profile/useUpdateUserDetailsMutation';

const REFUSALS = {
  taken: TherapistStrings.NAME_TAKEN_ERROR,
  unverified: 'Could not verify name availability',
};
const UPDATE_FAILED = 'Could not update name. Please try again.';

export function useEnterUserName({ onSuccess }: { onSuccess: () => void }) {
  const { isLoggedIn, setUser, setIsProfileUsernameUpdate } = useGlobalContext('isLoggedIn');
  const { data: config } = useProfileConfig(isLoggedIn);
  const update = useUpdateUserDetailsMutation();
  const field = useUsernameField('', config, REFUSALS);

  const { name } = field;
  const { status, hint } = update.isError
    ? { status: Status.ERROR, hint: serverMessageOf(update.error) ?? UPDATE_FAILED }
    : field;
  const isValid = status === Status.SUCCESS && isWellFormedUsername(name, config);

  function handleNameChange(text: string) {
    if (update.isError) update.reset();
    field.changeName(text);
    // Afterwards, so that an emptied field is no error either.
    field.clearVerdict();
  }

  function handleSelectSuggestion(suggestion: string) {
    keyboard.dismiss();
    handleNameChange(suggestion);
  }

  async function save() {
    const isSamePerson = watchPerson();
    // Awaited, so that the app learns the new name even if the sheet is dismissed meanwhile.
    await update.mutateAsync({ details: { name }, options: { shouldInitializeApp: false } });
    if (!isSamePerson()) return;
    setUser((current) => current && { ...current, name });
    setIsProfileUsernameUpdate(true);
    onSuccess();
  }

  function handleSubmit() {
    keyboard.dismiss();
    if (isValid) void attempt('Error updating the username:', save);
  }

  return {
    name,
    usernameCheckStatus: status,
    errorMessage: status === Status.ERROR ? hint : '',
    suggestions: field.suggestions,
    isValid,
    isLoading: field.isChecking || update.isPending,
    updatingName: update.isPending,
    handleNameChange,
    handleSelectSuggestion,
    handleSubmit,
  };
}
