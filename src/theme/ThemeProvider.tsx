import { createContext, type PropsWithChildren, useContext } from 'react';

const DEFAULT_THEME = 'light';

/** The theme name of a part of the screen tree: "dark" is dark, every other name is light. */
export const ThemeContext = createContext(DEFAULT_THEME);

export function ThemeProvider({
  children,
  themeName = DEFAULT_THEME,
}: PropsWithChildren<{ themeName?: string }>) {
  return <ThemeContext value={themeName}>{children}</ThemeContext>;
}

/** The nearest theme name, or nothing when that is empty. */
export function useTheme(): string | undefined {
  return useContext(ThemeContext) || undefined;
}
