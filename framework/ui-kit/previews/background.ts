import { createContext, useContext } from 'react';
import { color, grays, palette } from '../style/palette';

/**
 * The backgrounds of a component's samples, each with matching colors. The kit has no themes: on a dark background,
 * callers must set a component's colors.
 */
export const backgrounds = {
  light: {
    background: palette.background,
    surfaceColor: palette.surface,
    textColor: palette.onBackground,
    mutedColor: grays.six,
    borderColor: color.lightGray,
    palette,
  },
  dark: {
    background: '#141414',
    surfaceColor: '#262626',
    textColor: '#f5f5f5',
    mutedColor: grays.five,
    borderColor: grays.seven,
    palette: {
      ...palette,
      primary: '#5fb8af',
      onPrimary: color.black,
      secondary: grays.three,
      onSecondary: color.black,
      accent: '#f0cb3c',
      onAccent: color.black,
      error: '#ff7a85',
      onError: color.black,
    },
  },
};

export type Background = (typeof backgrounds)['light'];

export const BackgroundContext = createContext<Background | undefined>(undefined);

export const useBackground = (): Background => useContext(BackgroundContext) ?? backgrounds.light;
