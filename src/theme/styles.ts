import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { darkMode, lightMode, type Palette } from './palettes';
import { type ScreenTheme, useTheme } from './ThemeProvider';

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

export const getPalette = (theme?: ScreenTheme): Palette => (theme === 'dark' ? darkMode : lightMode);

/** Returns the styles and the palette of a theme, by default the nearest provider's. */
export function useStyles<T>(factory: StyleFactory<T>, themeName?: ScreenTheme) {
  const nearest = useTheme();
  const theme = themeName ?? nearest;
  const palette = getPalette(theme);
  return { palette, styles: factory(palette), theme };
}

/** Returns the palette of the nearest theme. */
export const usePalette = (): Palette => getPalette(useTheme());
