import { StyleSheet } from 'react-native';

/* The kit's colors and text styles. They do not change with the app's theme. */

export const grays = {
  one: '#f5f5f5',
  two: '#e9e9e9',
  three: '#dedede',
  four: '#cecece',
  five: '#adadad',
  six: '#6c6c6c',
  seven: '#494949',
  eight: '#343434',
  nine: '#212121',
};

export const color = {
  black: '#000000',
  lightGray: grays.three,
  gray: grays.six,
  darkGray: grays.eight,
  green: '#227d74',
  yellow: '#dab10e',
  white: '#ffffff',
  red: '#d0021b',
};

/** The colors by role. Text on a role's color uses the matching "on" color: `onPrimary` on `primary`. */
export const palette = {
  primary: color.green,
  onPrimary: color.white,
  secondary: color.darkGray,
  onSecondary: color.white,
  accent: color.yellow,
  onAccent: color.white,
  error: color.red,
  onError: color.white,
  background: color.white,
  onBackground: color.black,
  surface: grays.one,
  onSurface: color.black,
};

/** Font sizes and line heights. */
export const types = StyleSheet.create({
  caption: { fontSize: 12, lineHeight: 16 },
  large: { fontSize: 19, lineHeight: 24 },
  micro: { fontSize: 10, lineHeight: 12 },
  regular: { fontSize: 16, lineHeight: 22 },
  small: { fontSize: 14, lineHeight: 18 },
  title1: { fontSize: 44, lineHeight: 56 },
  title2: { fontSize: 32, lineHeight: 36 },
  title3: { fontSize: 24, lineHeight: 28 },
});
