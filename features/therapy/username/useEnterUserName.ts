import { Status } from '@/constants/enums';
import { TherapistStrings } from '@/constants/therapistStrings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { keyboard } from '@/platform/kits/keyboard';
import { useProfileConfig } from '../../profile/useProfileConfig';
import { useSaveUsername } from '../../profile/username/useSaveUsername';
import { isWellFormedUsername, useUsernameField } from '../../profile/username/useUsernameField';

const REFUSALS = {
  taken: TherapistStrings.NAME_TAKEN_ERROR,
  unverified: 'Could not verify name availability',
};
const UPDATE_FAILED = 'Could not update name. Please try again.';

export function useEnterUserName({ onSuccess }: { onSuccess: () => void }) {
  const { isLoggedIn, setIsProfileUsernameUpdate } = useGlobalContext('isLoggedIn');
  const { data: config } = useProfileConfig(isLoggedIn);
  const { saveUsername, isSaving, failure, clearFailure } = useSaveUsername(() => {
    setIsProfileUsernameUpdate(true);
    onSuccess();
  }, UPDATE_FAILED);
  const field = useUsernameField('', config, REFUSALS);

  const { name } = field;
  const { status, hint } = failure ? { status: Status.ERROR, hint: failure.words } : field;
  // A refused name is not sent again; one whose answer was lost may be.
  const isValid =
    !failure?.isRefusal && field.status === Status.SUCCESS && isWellFormedUsername(name, config);

  function handleNameChange(text: string) {
    clearFailure();
    field.changeName(text);
    // Afterwards, so that an emptied field is no error either.
    field.clearVerdict();
  }

  function handleSelectSuggestion(suggestion: string) {
    keyboard.dismiss();
    handleNameChange(suggestion);
  }

  function handleSubmit() {
    keyboard.dismiss();
    if (isValid) void saveUsername(name);
  }

  return {
    name,
    usernameCheckStatus: status,
    errorMessage: status === Status.ERROR ? hint : '',
    suggestions: field.suggestions,
    isValid,
    isLoading: field.isChecking || isSaving,
    updatingName: isSaving,
    handleNameChange,
    handleSelectSuggestion,
    handleSubmit,
  };
}
