import { LONGEST_WAIT_MS } from './createClient';
import { createSignedInClient } from './signedInClient';

/** The older client, behind `useApi`: thirty seconds in all, and patient retries. */
export const retryingApiClient = createSignedInClient(
  { timeout: LONGEST_WAIT_MS },
  {
    retriesStatus: (status) => status >= 500 && status <= 599,
    delayMs: (retry) => (retry === 1 ? 3000 : 5000),
  },
);
