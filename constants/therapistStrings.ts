/** The texts of therapy sessions. The call screens show some of them too. */
export const TherapistStrings = {
  // The feed and a therapist's page
  FIND_MY_THERAPIST: 'Find my therapist',
  START_SESSION: 'Start Session',
  BUSY: 'Busy',
  UNAVAILABLE: 'Unavailable',
  LANGUAGES_SPOKEN: 'Languages Spoken',
  ABOUT: 'About',
  SHOW_LESS: 'Show less',
  READ_MORE: 'Read more',
  DESIGNATION_DISCLAIMER: 'All therapists on Mivo are qualified professionals and are verified by us.',

  // The username sheet
  ENTER_YOUR_USERNAME: 'Enter your username',
  NAME_RECOGNITION_SUBTITLE: 'This name will be used during your session',
  NAME_PLACEHOLDER: 'ex: Venrik47',
  NAME_MIN_LENGTH: 'Username must be 4-10 characters.',
  NAME_TAKEN_ERROR: 'This name is already taken',
  CALL_THERAPIST: 'Call therapist',

  // The low-balance sheet. The coins stand between prefix and suffix, which bring the spaces.
  RECHARGE_TITLE: 'Recharge to start your session',
  RECHARGE_SUBTITLE_PREFIX: 'Additional ',
  RECHARGE_SUBTITLE_SUFFIX: ' are required to start the session',
  COINS: 'coins',
  CONTINUE_TO_PAY: 'Continue to pay',

  // The questionnaire
  QUESTION_INDICATOR: (current: number, total: number) => `Question ${current} of ${total}`,
  SELECT_UP_TO: (limit: number) => `(Select up to ${limit})`,
  SKIP_ASSESSMENT: 'Skip Assessment',
  NEXT: 'Next',
  SUBMIT: 'Submit',
  ASSESSMENT_RECEIVED: "We've received your assessment!",
  MATCH_THERAPIST_SHORTLY: 'We will match you with the right therapist shortly',

  // Matching
  FINDING_THERAPIST: 'Finding the right therapist for you',
  FINDING_THERAPIST_SUBTITLE: 'Please wait while we find the best therapist available',
  TRY_ANOTHER_THERAPIST: 'Try another therapist?',
  THERAPIST_NOT_PICKED: (name: string) => `${name} wasn't able to pick up the call.`,
  CONNECT_SIMILAR_THERAPIST: 'Connect with similar therapist',
  BACK_TO_HOME: 'Back to home',
  THERAPISTS_UNAVAILABLE: 'Therapists are unavailable',
  ALL_THERAPISTS_UNAVAILABLE: 'All therapists are currently unavailable. Please try again in some time.',

  // A session that is running
  SESSION_IN_PROGRESS: 'Session in progress',
  SESSION_STILL_RUNS: 'Your session is still running. You can join it again.',
  OTHER_IS_AWAY: (name: string) => `${name} isn't in the session right now, but can come back until it ends.`,
  SESSION_HAS_ENDED: 'This session has ended.',
  REJOIN_FAILED: 'Failed to rejoin session. Please try again.',
  REJOIN: 'Rejoin',
  JOIN_BACK: 'Join Back',
  END_SESSION_TITLE: 'Do you want to end the session?',
  END_SESSION_SUBTITLE: 'The remaining session time will be lost and cannot be refunded',
  END_SESSION: 'End session',
  NO_CONTINUE: 'No, Continue',
  ONGOING_SESSION_WARNING_TITLE: 'Session in progress',
  ONGOING_SESSION_WARNING_SUBTITLE:
    'Your current session will end if you join a new session. Do you want to proceed?',
  CONTINUE_SESSION: 'Continue session',
} as const;
