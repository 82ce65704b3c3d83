import { StyleSheet, type TextStyle } from 'react-native';
import { fontFamily, fonts } from '@/theme/fonts';
import { type Palette, palette } from '@/theme/palettes';

/* Styles that several screens share. Except for prices, they have the light palette's colors in every theme. */

export function priceStyles({ textPrimary }: Palette) {
  const price: TextStyle = {
    fontFamily: fonts.secondary,
    fontSize: 10,
    letterSpacing: 0.5,
    lineHeight: 12,
    color: textPrimary,
  };
  return StyleSheet.create({ price, originalPrice: { ...price, textDecorationLine: 'line-through' } });
}

export const flexStyle = StyleSheet.create({
  flex: { flex: 1 },
  row: { display: 'flex', flexDirection: 'row' },
  wrapRow: { display: 'flex', flexWrap: 'wrap', flexDirection: 'row' },
  column: { display: 'flex', flexDirection: 'column' },
  center: { alignItems: 'center', justifyContent: 'center' },
  rowCenter: { display: 'flex', flexDirection: 'row', alignItems: 'center' },
});

const { separatorPrimary, separatorSecondary, textPrimary } = palette;

export const borderStyle = StyleSheet.create({
  separator: { height: 1, backgroundColor: separatorPrimary },
  separatorBottom: { borderBottomWidth: 1, borderBottomColor: separatorPrimary },
  border: { borderWidth: 1, borderColor: separatorSecondary },
  borderHorizontal: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: separatorPrimary },
});

const variants = {
  base: { fontSize: 16, fontWeight: '400', lineHeight: 24 },
  small: { fontSize: 14, fontWeight: '500', lineHeight: 17 },
  large: { fontSize: 25, fontWeight: '600', lineHeight: 29, letterSpacing: 0.5 },
} as const satisfies Record<string, TextStyle>;

/** Returns one of three text styles, with the caller's values added. */
export const fontStyle = (variant: keyof typeof variants, overrides?: TextStyle): TextStyle | undefined =>
  Object.hasOwn(variants, variant)
    ? StyleSheet.create({
        style: { fontFamily, color: textPrimary, ...variants[variant], ...overrides },
      }).style
    : undefined;
