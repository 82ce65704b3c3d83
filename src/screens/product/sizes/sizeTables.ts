import type { TOP_SIZE } from '@/core/enums/styleQuiz';

/** Top and bottom sizes as European numbers, used for tailored garments. */
export const APPAREL_EU_SIZES: Record<TOP_SIZE, string> = {
  XS: '44',
  S: '46',
  M: '48',
  L: '50',
  XL: '52',
  XXL: '54',
};

type ShoeSizes = { european: string; japanese: string; uk: string; womens?: string };

const row = (european: string, japanese: string, uk: string, womens?: string): ShoeSizes => ({
  european,
  japanese,
  uk,
  womens,
});

/** US men's shoe sizes in other systems: European, Japanese (cm), UK and US women's. */
export const SHOE_SIZE_CONVERSIONS: Readonly<Record<string, ShoeSizes>> = {
  '3.5': row('35', '22', '3', '5'),
  '4': row('36', '22.5', '3.5', '5.5'),
  '4.5': row('37', '23', '4', '6'),
  '5': row('37', '23.5', '4.5', '6.5'),
  '5.5': row('38', '24', '5', '7'),
  '6': row('39', '24', '5.5', '7.5'),
  '6.5': row('39', '24.5', '6', '8'),
  '7': row('40', '25', '6.5', '8.5'),
  '7.5': row('41', '25.5', '7', '9'),
  '8': row('41', '26', '7.5', '9.5'),
  '8.5': row('42', '26.5', '8', '10'),
  '9': row('43', '27', '8.5', '10.5'),
  '9.5': row('43', '27.5', '9', '11'),
  '10': row('44', '28', '9.5', '11.5'),
  '10.5': row('44', '28.5', '10', '12'),
  '11': row('45', '29', '10.5'),
  '11.5': row('46', '29.5', '11'),
  '12': row('46', '30', '11.5'),
  '13': row('47', '31', '12.5'),
  '14': row('48', '32', '13'),
};
