import { createContext, type PropsWithChildren, use } from 'react';

export type ScreenTheme = 'light' | 'dark';

const ThemeContext = createContext<ScreenTheme>('light');

export const ThemeProvider = ({
  children,
  themeName = 'light',
}: PropsWithChildren<{ themeName?: ScreenTheme }>) => (
  <ThemeContext value={themeName}>{children}</ThemeContext>
);

/** Returns the theme of the nearest provider. */
export const useTheme = (): ScreenTheme => use(ThemeContext);
