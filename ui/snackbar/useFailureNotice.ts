import { Strings } from '@/constants/strings';
import { getErrorMessage } from '@/core/errors';
import { FAILURE_LOOK } from './notice';
import { useSnackbar } from './useSnackbar';

/**
 * Says why a change hasn't been made, or that nobody knows whether it has: `settle(change, { ...notice, done })`.
 * `refusal` stands in for the server's own words.
 */
export function useFailureNotice(refusal?: string, noAnswer: string = Strings.NO_ANSWER) {
  const { showSnackbar } = useSnackbar();
  return {
    refused: (error: unknown) => showSnackbar(refusal ?? getErrorMessage(error), ...FAILURE_LOOK),
    unknown: () => showSnackbar(noAnswer, ...FAILURE_LOOK),
  };
}
