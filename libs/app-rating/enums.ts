// The server's codes. On its own, so that whoever needs a code doesn't load the views.

/** What is rated. */
export const FEEDBACK_TYPE = { BOOKING: 1, APP: 2, APP_STORE: 3 } as const;

/** What made the app ask for a rating. */
export const TRIGGER_SOURCE = { BOOKING: 1, ORDER: 2, PAYOUT: 3 } as const;

export const RATING_STATUS = { SUBMITTED: 1, DISMISSED: 2 } as const;
