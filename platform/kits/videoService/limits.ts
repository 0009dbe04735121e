/** So long a rejection waits for the service, in both halves: every way out of the call waits behind it. */
export const REJECT_WITHIN_MS = 4000;
