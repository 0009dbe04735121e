import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { serverMessageOf } from '@/core/errors';
import { settle } from '@/core/settle';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useOneAtATime } from '@/core/useOneAtATime';
import { updateUserDetails } from '../updateUserDetails';

/** Saves a name that was found free. After a failure, which has its words, it may be sent again. */
export function useSaveUsername(onSaved: () => void, refusal: string) {
  const { setUser } = useGlobalContext();
  const [failure, setFailure] = useState('');

  const [saveUsername, isSaving] = useOneAtATime((name: string) => {
    setFailure('');
    return settle(updateUserDetails({ name }, { shouldInitializeApp: false }), {
      done() {
        setUser((current) => current && { ...current, name });
        onSaved();
      },
      refused: (error) => setFailure(serverMessageOf(error) ?? refusal),
      unknown: () => setFailure(Strings.NO_ANSWER_TRY_AGAIN),
    });
  });

  return { saveUsername, isSaving, failure, clearFailure: () => setFailure('') };
}
