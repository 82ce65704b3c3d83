import { createContext, type PropsWithChildren, useContext } from 'react';

const DEFAULT_THEME = 'light';

/** The theme of the components below: "dark", or any other name for light. */
export const ThemeContext = createContext(DEFAULT_THEME);

export function ThemeProvider({
  children,
  themeName = DEFAULT_THEME,
}: PropsWithChildren<{ themeName?: string }>) {
  return <ThemeContext value={themeName}>{children}</ThemeContext>;
}

export type ScreenTheme = 'light' | 'dark';

/** Returns the name of the nearest theme, or undefined if it is empty. */
export function useTheme(): string | undefined {
  return useContext(ThemeContext) || undefined;
}
