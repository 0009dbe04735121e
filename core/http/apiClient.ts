import { createSignedInClient } from './signedInClient';

const TIMEOUT_MS = 10_000;

/** The main client: ten seconds in all, and quick retries. */
export const apiClient = createSignedInClient(
  { timeout: TIMEOUT_MS },
  {
    retriesStatus: (status) => status === 503,
    delayMs: (retry) => 2 ** retry * 100 * (1 + Math.random() / 5),
    fallback: { country: 'IN', appOpens: '0' },
  },
);
