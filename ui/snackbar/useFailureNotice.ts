import { Strings } from '@/constants/strings';
import { getErrorMessage } from '@/core/errors';
import { FAILURE_LOOK } from './notice';
import { useSnackbar } from './useSnackbar';

interface Words {
  /** In place of the server's own. */
  refused?: string;
  unknown?: string;
}

/** Says why a change hasn't been made, or that nobody knows whether it has: `settle(change, { ...notice, done })`. */
export function useFailureNotice({ refused, unknown = Strings.NO_ANSWER }: Words = {}) {
  const { showSnackbar } = useSnackbar();
  return {
    refused: (error: unknown) => showSnackbar(refused ?? getErrorMessage(error), ...FAILURE_LOOK),
    unknown: () => showSnackbar(unknown, ...FAILURE_LOOK),
  };
}
