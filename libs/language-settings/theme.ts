import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { createThemeContext } from '../createThemeContext';

type BoxName =
  | 'container'
  | 'headerContainer'
  | 'headerBackButton'
  | 'languageContainer'
  | 'listContainer'
  | 'languageItem'
  | 'languageItemSelected'
  | 'languageItemContent'
  | 'buttonContainer'
  | 'ctaButton'
  | 'ctaButtonDisabled'
  | 'loadingContainer'
  | 'emptyContainer';

type TextName =
  | 'title'
  | 'subtitle'
  | 'languageText'
  | 'languageTextSelected'
  | 'languageTextUnselected'
  | 'buttonText'
  | 'buttonTextDisabled'
  | 'emptyText';

export interface LanguageTheme {
  /** The edition's brand word. */
  source: string;
  colors: {
    background: Record<'primary' | 'item' | 'selectedItem', string>;
    border: Record<'item' | 'selectedItem', string>;
    text: Record<'primary' | 'secondary' | 'title' | 'button', string>;
    button: Record<'primary' | 'disabled', string>;
  };
  styles: Record<BoxName, ViewStyle> & Record<TextName, TextStyle> & { languageImage: ImageStyle };
}

export const [LanguageThemeProvider, useLanguageTheme] = createThemeContext<LanguageTheme>(
  'useLanguageTheme must be used within a LanguageThemeProvider. Make sure to wrap your language settings components with LanguageThemeProvider.',
);
