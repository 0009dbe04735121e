import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { serverMessageOf } from '@/core/errors';
import { settle } from '@/core/settle';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useOneAtATime } from '@/core/useOneAtATime';
import { updateUserDetails } from '../updateUserDetails';

/** Saves a name that was found free. */
export function useSaveUsername(onSaved: () => void, refusal: string) {
  const { setUser } = useGlobalContext();
  const [failure, setFailure] = useState<{ words: string; isRefusal: boolean } | null>(null);

  const [saveUsername, isSaving] = useOneAtATime((name: string) => {
    setFailure(null);
    return settle(updateUserDetails({ name }, { shouldInitializeApp: false }), {
      done() {
        setUser((current) => current && { ...current, name });
        onSaved();
      },
      refused: (error) => setFailure({ words: serverMessageOf(error) ?? refusal, isRefusal: true }),
      unknown: () => setFailure({ words: Strings.NO_ANSWER_TRY_AGAIN, isRefusal: false }),
    });
  });

  return { saveUsername, isSaving, failure, clearFailure: () => setFailure(null) };
}
