import { Strings } from '@/constants/strings';
import { getErrorMessage } from '@/core/errors';
import { FAILURE_LOOK } from './notice';
import { useSnackbar } from './useSnackbar';

/** Says why a change hasn't been made, or that nobody knows whether it has: `settle(change, { ...notice, done })`. */
export function useFailureNotice() {
  const { showSnackbar } = useSnackbar();
  return {
    refused: (error: unknown) => showSnackbar(getErrorMessage(error), ...FAILURE_LOOK),
    unknown: () => showSnackbar(Strings.NO_ANSWER, ...FAILURE_LOOK),
  };
}
