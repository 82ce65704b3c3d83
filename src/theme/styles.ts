import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { darkMode, lightMode, type Palette } from './palettes';
import { useTheme } from './ThemeProvider';

type NamedStyles<T> = { [K in keyof T]: ViewStyle | TextStyle | ImageStyle };

export type StyleFactory<T> = (palette: Palette) => T;

/** Made once, when a module loads; `useStyles` applies it to the palette in force. */
export function createStyles<T extends NamedStyles<T>>(
  styles: T | ((palette: Palette) => T),
): StyleFactory<T> {
  return typeof styles === 'function'
    ? (palette) => StyleSheet.create(styles(palette))
    : () => StyleSheet.create(styles);
}

export const getPalette = (themeName?: string): Palette => (themeName === 'dark' ? darkMode : lightMode);

/** The styles for the theme passed, else for that of the nearest provider. */
export function useStyles<T>(
  factory: StyleFactory<T>,
  themeName?: string,
): { palette: Palette; styles: T; theme?: string } {
  const nearest = useTheme();
  const theme = themeName ?? nearest;
  const palette = getPalette(theme);
  const styles = factory(palette);
  return theme ? { palette, styles, theme } : { palette, styles };
}
