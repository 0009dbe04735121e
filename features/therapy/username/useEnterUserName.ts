import { Status } from '@/constants/enums';
import { TherapistStrings } from '@/constants/therapistStrings';
import { keyboard } from '@/platform/kits/keyboard';
import { useUsernameForm } from '../../profile/username/useUsernameForm';

const REFUSALS = {
  taken: TherapistStrings.NAME_TAKEN_ERROR,
  unverified: 'Could not verify name availability',
  unsaved: 'Could not update name. Please try again.',
};

export function useEnterUserName({ onSuccess }: { onSuccess: () => void }) {
  const form = useUsernameForm('', onSuccess, REFUSALS);
  const { name, status, isSaving } = form;
  // A refused name is not sent again; one whose answer was lost may be.
  const isValid = form.isFree && !form.isRefused;

  function handleNameChange(text: string) {
    form.changeName(text);
    // Afterwards, so that an emptied field is no error either.
    form.clearVerdict();
  }

  function handleSelectSuggestion(suggestion: string) {
    keyboard.dismiss();
    handleNameChange(suggestion);
  }

  function handleSubmit() {
    keyboard.dismiss();
    if (isValid) void form.save();
  }

  return {
    name,
    usernameCheckStatus: status,
    errorMessage: status === Status.ERROR ? form.hint : '',
    suggestions: form.suggestions,
    isValid,
    isLoading: form.isChecking || isSaving,
    updatingName: isSaving,
    handleNameChange,
    handleSelectSuggestion,
    handleSubmit,
  };
}
