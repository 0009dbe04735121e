export interface Language {
  id: string;
  name: string;
  selectedImage: string;
  unselectedImage: string;
}

export interface LanguageSettingsState {
  languages: Language[];
  /** The list could not be loaded: an empty one doesn't mean that there are no languages. */
  hasFailed?: boolean;
  selectedLanguageId: string | null;
  /** The person's current language: choosing it again leaves nothing to save. */
  previousLanguageId: string | null;
  isLoading: boolean;
  isUpdating: boolean;
}

export interface LanguageSettingsActions {
  handleLanguageSelect: (id: string) => unknown;
  handleContinuePress: () => unknown;
  handleBackPress: () => unknown;
}

export interface LanguageSettingsEvents {
  trackScreenMounted?: () => void;
  trackLanguageSelect?: (language: Language) => void;
  trackContinuePressed?: () => void;
  trackBackPressed?: () => void;
  trackLoadingStateChange?: (isBusy: boolean) => void;
}

export interface RetryAction {
  title: string;
  onPress: () => unknown;
}

export interface LanguageSettingsConfig {
  title?: string;
  subtitle?: string;
  showBackButton?: boolean;
  ctaButtonText?: string;
  /** A button under the empty state's message. */
  retry?: RetryAction;
}
