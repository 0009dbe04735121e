import { logError } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';

/** Tells the server a session's availability. A newer request cancels the running one: use one hook per medium. */
export function useHostSession() {
  const request = useApi();
  const { showSnackbar } = useSnackbar();

  async function updateHostFeed(sessionId: number, is_available: boolean): Promise<void> {
    const result = await request.API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'PATCH',
      url: `experts/sessions/${sessionId}/`,
      requestConfig: { data: { is_available } },
    });
    if (!(result instanceof Error)) return;
    logError('error in fetching host feed', result);
    showSnackbar('Failed to update your availability, please try again', ...FAILURE_LOOK);
  }

  return { ...request, updateHostFeed };
}
