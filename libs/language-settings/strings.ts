export const Strings = {
  SELECT_LANGUAGE: 'Select Language',
  CHOOSE_PREFERRED_LANGUAGE: 'Choose your preferred language',
  CONTINUE: 'Continue',
  LOADING: 'Loading...',
  NO_LANGUAGES: 'No languages available',
  UPDATING_LANGUAGE: 'Updating language...',
  LANGUAGE_UPDATED_SUCCESSFULLY: 'Language updated successfully',
  UNABLE_TO_FETCH_LANGUAGES: 'Unable to fetch languages',
  UNABLE_TO_UPDATE_LANGUAGE: 'Unable to update language',
  BACK: 'Back',
} as const;
