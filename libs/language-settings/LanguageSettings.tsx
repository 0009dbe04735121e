import { LanguageSettingsScreen, type LanguageSettingsScreenProps } from './LanguageSettingsScreen';
import { LanguageThemeProvider, type LanguageTheme } from './theme';

/** A whole screen for choosing one language. It keeps no selection: it draws `state` and reports taps to `actions`. */
export function LanguageSettings({
  theme,
  ...screen
}: LanguageSettingsScreenProps & { theme: LanguageTheme }) {
  return (
    <LanguageThemeProvider theme={theme}>
      <LanguageSettingsScreen {...screen} />
    </LanguageThemeProvider>
  );
}
