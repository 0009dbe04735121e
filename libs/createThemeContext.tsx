import { createContext, use, type PropsWithChildren } from 'react';

/**
 * The provider and the hook through which a library's views get their theme: `[CardThemeProvider, useCardTheme]`. A
 * view without the provider fails with `advice`.
 */
export function createThemeContext<Theme>(advice: string) {
  const ThemeContext = createContext<Theme | null>(null);

  const ThemeProvider = ({ theme, children }: PropsWithChildren<{ theme: Theme }>) => (
    <ThemeContext value={theme}>{children}</ThemeContext>
  );

  function useTheme() {
    const theme = use(ThemeContext);
    if (!theme) throw new Error(advice);
    return { theme };
  }
  return [ThemeProvider, useTheme] as const;
}
