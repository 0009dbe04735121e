import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { createThemeContext } from '../createThemeContext';
import type { AppRatingSource } from './enums';

/** One optional style for each named element. */
type Boxes<Name extends string> = { [Slot in Name]?: ViewStyle };
type Texts<Name extends string> = { [Slot in Name]?: TextStyle };
type Pictures<Name extends string> = { [Slot in Name]?: ImageStyle };

type Gradient = readonly [string, string, ...string[]];

export interface AppRatingTheme {
  source: AppRatingSource;
  config?: { textInputMode?: 'outlined' | 'flat' };
  colors: {
    gradient: Record<'bottomSheet' | 'divider' | 'fullScreen', Gradient>;
    icon: { primary: string };
    text: Record<'primary' | 'tertiary', string>;
    border: { default: string };
  };
  styles: {
    ratingBottomSheet: Boxes<'container' | 'grabber'>;
    unratedContent: Boxes<'starsContainer' | 'labelsContainer'> & Texts<'title' | 'label'>;
    lowRatingContent: Boxes<
      'container' | 'starsContainer' | 'divider' | 'loadingContainer' | 'reasonsContainer'
    >;
    highRatingContent: Boxes<'container' | 'titleContainer' | 'lottiePlaceholder' | 'lottie'> &
      Texts<'thankYouTitle' | 'thankYouSubtitle'> &
      Pictures<'staticImage'>;
    footerButton: Boxes<'ctaButton' | 'ctaButtonDisabled' | 'storeButtonContent'> &
      Texts<'ctaButtonText' | 'ctaButtonTextDisabled'> &
      Pictures<'storeIcon'>;
    reasonChips: Boxes<'reasonChip' | 'reasonChipSelected' | 'reasonChipUnselected'> &
      Texts<'reasonText' | 'reasonTextSelected' | 'reasonTextUnselected'>;
    ratingScreen: Boxes<
      | 'container'
      | 'scrollView'
      | 'scrollContent'
      | 'closeButtonContainer'
      | 'closeButton'
      | 'starsContainer'
      | 'reasonsFixedContainer'
      | 'loadingContainer'
      | 'reasonsContainer'
    > &
      Texts<'title'>;
    feedbackInput: Boxes<'inputContainer'> & Texts<'textInput' | 'textInputContent' | 'characterCount'>;
  };
}

export const [AppRatingThemeProvider, useAppRatingTheme] = createThemeContext<AppRatingTheme>(
  'useAppRatingTheme must be used within an AppRatingThemeProvider',
);
