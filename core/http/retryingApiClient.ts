import type { AxiosInstance } from 'axios';
import { addCommonHeaders, createClient, LONGEST_WAIT_MS, setToken, tokenOf } from './createClient';
import { withRetries, type RetryPolicy } from './retries';
import { exchangeTokens, isExpiredLogin, REFRESH_PATH, shareRefresh } from './tokens';

const policy: RetryPolicy = {
  retriesStatus: (status) => status >= 500 && status <= 599,
  delayMs: (retry) => (retry === 1 ? 3000 : 5000),
};

const defaults = { timeout: LONGEST_WAIT_MS, timeoutIsFinal: true };

const freshToken = shareRefresh(() => exchangeTokens(retryingApiClient));

/** The older client, behind `useApi`: thirty seconds in all, patient retries, and a failed refresh fails only its requests. */
export const retryingApiClient: AxiosInstance = createClient(defaults, async (request, sendOnce) => {
  try {
    return await withRetries(request, policy, async (attempt) => {
      await addCommonHeaders(attempt);
      return sendOnce(attempt);
    });
  } catch (error) {
    if (!isExpiredLogin(error, request) || request.url === REFRESH_PATH) throw error;
    const token = await freshToken(tokenOf(request));
    if (!token) throw error;
    setToken(request, token);
    return sendOnce(request);
  }
});
