import { createContext, use, type PropsWithChildren } from 'react';

/** The provider and the hook through which a library's views get their theme: `[CardThemeProvider, useCardTheme]`. */
export function createThemeContext<Theme>(library: string, views: string) {
  const ThemeContext = createContext<Theme | null>(null);

  const ThemeProvider = ({ theme, children }: PropsWithChildren<{ theme: Theme }>) => (
    <ThemeContext value={theme}>{children}</ThemeContext>
  );

  function useTheme() {
    const theme = use(ThemeContext);
    if (!theme) {
      throw new Error(
        `use${library}Theme must be used within a ${library}ThemeProvider. Make sure to wrap your ${views} components with ${library}ThemeProvider.`,
      );
    }
    return { theme };
  }
  return [ThemeProvider, useTheme] as const;
}
