import type { ComponentType } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export interface Language {
  id: string;
  name: string;
  selectedImage: string;
  unselectedImage: string;
}

export interface LanguageSettingsState {
  languages: Language[];
  /** The list could not be loaded, so nobody knows that there are none. */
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

export interface LanguageImageProps {
  uri: string;
  style: StyleProp<ImageStyle>;
  contentFit: 'contain';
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
  /** Draws the rows' pictures in place of React Native's Image, which knows no SVG on phones. */
  ImageComponent?: ComponentType<LanguageImageProps>;
}
