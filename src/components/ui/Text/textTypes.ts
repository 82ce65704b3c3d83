import type { TextStyle } from 'react-native';
import { fontFamily, fonts } from '@/theme/fonts';

const FONT_SIZE = 14;

const families = {
  base: { fontFamily, fontSize: FONT_SIZE, letterSpacing: 1 },
  georgia: { fontFamily: fonts.primary, fontSize: FONT_SIZE, letterSpacing: 0.5 },
  proxima: {
    fontFamily: fonts.secondary,
    fontSize: FONT_SIZE,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  'proxima-bold': {
    fontFamily: fonts['secondary-bold'],
    fontSize: FONT_SIZE,
    fontWeight: '700',
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  'proxima-regular': { fontFamily: fonts['secondary-regular'], fontSize: FONT_SIZE, letterSpacing: 0.5 },
  'proxima-medium': {
    fontFamily: fonts['secondary-medium'],
    fontSize: FONT_SIZE,
    fontWeight: '500',
    letterSpacing: 2,
    textTransform: 'uppercase',
  },
  system: { fontFamily: 'System', fontSize: FONT_SIZE, letterSpacing: -0.43 },
} satisfies Record<string, TextStyle>;

/** Font size and line height, in layout points. */
const sizes = {
  '4xs': [6, 8],
  '3xs': [8, 10],
  '2xs': [10, 12],
  xs: [12, 15],
  sm: [13, 16],
  md: [14, 17],
  lg: [16, 23],
  xl: [18, 25],
  '2xl': [20, 27],
  '3xl': [24, 31],
  '4xl': [30, 36],
  '5xl': [36, 42],
  '6xl': [48, 48],
  '7xl': [60, 60],
  '8xl': [72, 72],
  '9xl': [96, 96],
  '10xl': [128, 128],
} satisfies Record<string, [number, number]>;

/** The name of a complete text style: font family, weight and letter case, with size and line height. */
export type TextType = `${keyof typeof families}-${keyof typeof sizes}`;

function createFontVariants(): Map<string, TextStyle> {
  const variants = new Map<string, TextStyle>();
  for (const [family, style] of Object.entries(families)) {
    for (const [size, [fontSize, lineHeight]] of Object.entries(sizes)) {
      variants.set(`${family}-${size}`, { ...style, fontSize, lineHeight });
    }
  }
  return variants;
}

const fontVariants = createFontVariants();

/** Returns the style of a type; without one, that of the base family. */
export const getTypeStyle = (type?: TextType): TextStyle => (type && fontVariants.get(type)) || families.base;
