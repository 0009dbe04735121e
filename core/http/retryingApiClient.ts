import type { AxiosInstance } from 'axios';
import { addCommonHeaders, createClient, setToken, tokenOf } from './createClient';
import { withRetries, type RetryPolicy } from './retries';
import { exchangeTokens, isExpiredLogin, REFRESH_PATH, shareRefresh } from './tokens';
import { transport } from './transport';

const policy: RetryPolicy = {
  retriesStatus: (status) => status >= 500 && status <= 599,
  delayMs: (retry) => (retry === 1 ? 3000 : 5000),
};

const freshToken = shareRefresh(() => exchangeTokens(retryingApiClient));

/** The older client, behind `useApi`: no time-out, patient retries, and a failed refresh fails only its requests. */
export const retryingApiClient: AxiosInstance = createClient(async (request) => {
  try {
    return await withRetries(request, policy, async (attempt) => {
      await addCommonHeaders(attempt);
      return transport(attempt);
    });
  } catch (error) {
    if (!isExpiredLogin(error, request) || request.url === REFRESH_PATH) throw error;
    const token = await freshToken(tokenOf(request));
    if (!token) throw error;
    setToken(request, token);
    return transport(request);
  }
});
