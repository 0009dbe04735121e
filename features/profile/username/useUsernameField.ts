import { useRef, useState } from 'react';
import { Status, type CodeOf } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { serverMessageOf } from '@/core/errors';
import { isAnswer } from '@/core/http/useApi';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { textsOf } from '@/core/utils/values';
import { useCheckUsernameAvailability } from './useCheckUsernameAvailability';
import { useDebounce } from './useDebounce';
import { checkPatterns, ruleLinesOf, type ProfileConfig } from '../profileConfig';

const TYPING_PAUSE_MS = 500;
const MIN_LENGTH = 4;

interface Verdict {
  status: CodeOf<typeof Status>;
  /** The line under the field. */
  hint: string;
  suggestions: string[];
}

const UNJUDGED: Verdict = { status: Status.IDLE, hint: Strings.USERNAME_MIN_LENGTH_ERROR, suggestions: [] };
const FREE: Verdict = { ...UNJUDGED, status: Status.SUCCESS };
const refused = (hint: string, suggestions: string[] = []) => ({ status: Status.ERROR, hint, suggestions });

export const REFUSALS = {
  taken: Strings.USERNAME_TAKEN_ERROR as string,
  unverified: 'Could not verify username availability',
  unsaved: 'Could not update username. Please try again.',
};

export const isWellFormedUsername = (name: string, config: ProfileConfig | undefined) =>
  name.length >= MIN_LENGTH && checkPatterns(config, 'username', name).isValid;

/** A name being chosen. After a pause it is judged, by the patterns and then by the server; `currentName` never is. */
export function useUsernameField(
  currentName: string,
  config: ProfileConfig | undefined,
  refusals = REFUSALS,
) {
  const [typedName, setTypedName] = useState<string>();
  const [verdict, setVerdict] = useState(UNJUDGED);
  const nameInField = useRef(currentName);
  const { checkUsernameAvailability, loading, error } = useCheckUsernameAvailability();

  async function judge(text: string) {
    if (!text || text === currentName) return;
    if (!isWellFormedUsername(text, config)) {
      const { errorMessage } = checkPatterns(config, 'username', text);
      return setVerdict(refused(errorMessage || Strings.USERNAME_RULES_MESSAGE));
    }

    const result = await checkUsernameAvailability(text);
    if (!result || text !== nameInField.current) return;
    if (!isAnswer(result)) {
      return setVerdict(refused(serverMessageOf(result) ?? refusals.unverified));
    }
    const { availability, suggestions } = result.data;
    setVerdict(availability ? FREE : refused(refusals.taken, textsOf(suggestions)));
  }
  useRetryFailedLoad(error !== null, () => judge(nameInField.current));
  const judgeAfterPause = useDebounce((text: string) => void judge(text), TYPING_PAUSE_MS);

  /** The last verdict stands until the next one comes, unless the caller clears it first. */
  function changeName(text: string) {
    const trimmed = text.trim();
    nameInField.current = trimmed;
    setTypedName(trimmed);
    if (!trimmed) setVerdict(refused(Strings.USERNAME_MIN_LENGTH_ERROR));
    judgeAfterPause(trimmed);
  }

  return {
    name: typedName ?? currentName,
    ...verdict,
    rules: error ? [] : ruleLinesOf(config, 'username'),
    isChecking: loading,
    changeName,
    clearVerdict: () => setVerdict(UNJUDGED),
    clearSuggestions: () => setVerdict((last) => ({ ...last, suggestions: [] })),
  };
}
