export const Strings = {
  SUBMIT: 'Submit',
  FEEDBACK_PLACEHOLDER: 'Tell us about your call',
  RATE_US_ON: 'Rate us on',
} as const;

export const AppRatingLabels = { VERY_BAD: 'Very Bad', VERY_GOOD: 'Very Good' } as const;

export const AppRatingDefaults = { THANK_YOU_SUBTITLE: 'Share a quick review?' } as const;

/** Characters of the feedback text. */
export const FEEDBACK_LENGTH = 100;

export const buildExperienceTitle = (name: string) => `How's your experience on\n${name}?`;
