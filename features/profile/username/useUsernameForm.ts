import { useState } from 'react';
import { Status } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { serverMessageOf } from '@/core/errors';
import { settle } from '@/core/settle';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useOneAtATime } from '@/core/useOneAtATime';
import { updateUserDetails } from '../updateUserDetails';
import { useProfileConfig } from '../useProfileConfig';
import { isWellFormedUsername, REFUSALS, useUsernameField } from './useUsernameField';

/** For the sheets that ask for nothing but a username: the field, and the saving of a name that was found free. */
export function useUsernameForm(currentName: string, onSaved: () => void, refusals = REFUSALS) {
  const { isLoggedIn, setUser, setIsProfileUsernameUpdate } = useGlobalContext('isLoggedIn');
  const { data: config } = useProfileConfig(isLoggedIn);
  const field = useUsernameField(currentName, config, refusals);
  const [failure, setFailure] = useState<{ hint: string; isRefusal: boolean } | null>(null);

  const [save, isSaving] = useOneAtATime(() => {
    const { name } = field;
    setFailure(null);
    return settle(updateUserDetails({ name }, { shouldInitializeApp: false }), {
      done() {
        setUser((current) => current && { ...current, name });
        setIsProfileUsernameUpdate(true);
        onSaved();
      },
      refused: (error) => setFailure({ hint: serverMessageOf(error) ?? refusals.unsaved, isRefusal: true }),
      unknown: () => setFailure({ hint: Strings.NO_ANSWER_TRY_AGAIN, isRefusal: false }),
    });
  });

  function changeName(text: string) {
    setFailure(null);
    field.changeName(text);
  }

  return {
    ...field,
    ...(failure && { status: Status.ERROR, hint: failure.hint }),
    /** Also after a failed save, which says nothing against the name unless it was a refusal. */
    isFree: field.status === Status.SUCCESS && isWellFormedUsername(field.name, config),
    isRefused: failure?.isRefusal === true,
    isSaving,
    changeName,
    save,
  };
}
