import type { AxiosAdapter } from 'axios';
import { Redirect } from '@/constants/routes';
import { isInsideLogin, resetTo } from '../navigation/navigationService';
import { addCommonHeaders, createClient, tokenOf } from './createClient';
import type { Request } from './requestOptions';
import { withRetries, type RetryPolicy } from './retries';
import { isExpiredLogin, refreshAuthToken, shareRefresh } from './tokens';

const TIMEOUT_MS = 10_000;

const policy: RetryPolicy = {
  retriesStatus: (status) => status === 503,
  delayMs: (retry) => 2 ** retry * 100 * (1 + Math.random() / 5),
};

const send = (request: Request, sendOnce: AxiosAdapter) =>
  withRetries(request, policy, async (attempt) => {
    await addCommonHeaders(attempt, { country: 'IN', appOpens: '0' });
    return sendOnce(attempt);
  });

const freshToken = shareRefresh(async () => {
  const token = await refreshAuthToken();
  if (!token) {
    console.warn('Failed to refresh token, redirecting to login...');
    // A straggler of the old session would wipe a half-typed number or the screen that waits for its code.
    if (!isInsideLogin()) resetTo(Redirect.LOGIN_SCREEN);
  }
  return token;
});

/** The main client: ten seconds in all, quick retries, and back to the sign-in when the login can't be renewed. */
export const apiClient = createClient({ timeout: TIMEOUT_MS }, async (request, sendOnce) => {
  try {
    return await send(request, sendOnce);
  } catch (error) {
    if (!isExpiredLogin(error, request) || !(await freshToken(tokenOf(request)))) throw error;
    return send(request, sendOnce);
  }
});
