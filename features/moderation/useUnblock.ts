import { mutationOptions, useMutation } from '@tanstack/react-query';
import { EventEmitterEvents } from '@/constants/appEvents';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { isCancellation, logError } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';

/** A user id, or a host's stream id. */
type AccusedId = number | string | null | undefined;

const unblockUserMutation = mutationOptions({
  mutationFn: ({ userId }: { userId: AccusedId }) =>
    apiClient.post('/reporting/blocked-users/unblock/', { accused_user_id: userId }),
});

/** Gives the function that unblocks somebody, says how that went, and resolves to whether it did. */
export function useUnblock(failureText: string = Strings.SOMETHING_WENT_WRONG) {
  const { mutateAsync } = useMutation(unblockUserMutation);
  const { showSnackbar } = useSnackbar();

  return async (userId: AccusedId, name: string | null | undefined): Promise<boolean> => {
    try {
      await mutateAsync({ userId });
    } catch (error) {
      if (isCancellation(error)) return false;
      logError('Error unblocking user:', error);
      showSnackbar(failureText, ...FAILURE_LOOK);
      return false;
    }
    AppEventEmitter.emit(EventEmitterEvents.BLOCK_CHANGED, null);
    showSnackbar(Strings.UNBLOCKED(name ?? ''), ...SUCCESS_LOOK);
    return true;
  };
}
