import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { darkMode, lightMode, type Palette } from './palettes';
import { useTheme } from './ThemeProvider';

type NamedStyles<T> = { [K in keyof T]: ViewStyle | TextStyle | ImageStyle };

type StyleFactory<T> = (palette: Palette) => T;

/** Creates styles that can depend on the palette. Call it when a module loads, and `useStyles` in the component. */
export function createStyles<T extends NamedStyles<T>>(
  styles: T | ((palette: Palette) => T),
): StyleFactory<T> {
  return typeof styles === 'function'
    ? (palette) => StyleSheet.create(styles(palette))
    : () => StyleSheet.create(styles);
}

export const getPalette = (themeName?: string): Palette => (themeName === 'dark' ? darkMode : lightMode);

/** Returns the styles for the given theme, or else for the nearest provider's. */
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
