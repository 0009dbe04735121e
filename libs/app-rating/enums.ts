// The codes, apart so that whoever needs one doesn't load the views.

/** What is rated. */
export const FEEDBACK_TYPE = { BOOKING: 1, APP: 2, APP_STORE: 3 } as const;

/** What made the app ask for a rating. */
export const TRIGGER_SOURCE = { BOOKING: 1, ORDER: 2, PAYOUT: 3 } as const;
export type TriggerSource = (typeof TRIGGER_SOURCE)[keyof typeof TRIGGER_SOURCE];

export const RATING_STATUS = { SUBMITTED: 1, DISMISSED: 2 } as const;

/** The steps of the rating sheet. */
export const RatingState = {
  UNRATED: 'unrated',
  LOW_RATING: 'low_rating',
  HIGH_RATING: 'high_rating',
} as const;
export type RatingState = (typeof RatingState)[keyof typeof RatingState];

/** The edition that a theme belongs to. */
export const AppRatingSource = { TAVUN: 'tavun', MIVO: 'mivo' } as const;
export type AppRatingSource = (typeof AppRatingSource)[keyof typeof AppRatingSource];
