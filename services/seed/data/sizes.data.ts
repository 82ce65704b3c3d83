import type { ShapeName } from '@services/image-host/shapes/shapes';
import type { LocalizedText } from '../localizedText';

/** The sizes of products, written as in their tags. */
export const sizeRuns = {
  letter: ['XS', 'S', 'M', 'L', 'XL', 'XXL'],
  tailored: ['44', '46', '48', '50', '52', '54'],
  waist: ['28', '29', '30', '31', '32', '33', '34', '36'],
  kids: ['2Y', '4Y', '6Y', '8Y', '10Y'],
  baby: ['0-3M', '3-6M', '6-12M', '12-18M'],
  hat: ['S/M', 'L/XL'],
  sock: ['S/M', 'L/XL'],
  candle: ['190 g', '300 g'],
  cushion: ['45 × 45 cm', '60 × 60 cm'],
  one: ['One Size'],
} as const;

/** The name of the size option, by size run. `one` is also the name for runs that are not listed. */
export const sizeOptionNames: { one: LocalizedText } & Partial<Record<SizeRun, LocalizedText>> = {
  one: ['Size', 'サイズ'],
  cushion: ['Dimensions', '寸法'],
};

/** The products that have a length as a second option. */
export const lengths: Partial<Record<ShapeName, { name: LocalizedText; values: readonly string[] }>> = {
  jeans: { name: ['Length', 'レングス'], values: ['30', '32', '34'] },
};

const halves = (from: number, to: number) =>
  Array.from({ length: (to - from) * 2 + 1 }, (_, step) => String(from + step / 2));
const wholes = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, step) => String(from + step));

/** The sizes of shoes, by the system that a region uses. The Japanese ones are in centimeters. */
export const shoeSizes = {
  us: {
    shoe: [...halves(7, 11), '12', '13'],
    womensShoe: halves(5, 10),
    kidsShoe: ['11C', '12C', '13C', '1Y', '2Y', '3Y'],
  },
  eu: { shoe: wholes(40, 47), womensShoe: wholes(35, 41), kidsShoe: wholes(28, 34) },
  uk: { shoe: halves(6, 12), womensShoe: halves(3, 7), kidsShoe: ['10', '11', '12', '13', '1', '2'] },
  cm: { shoe: halves(25, 31), womensShoe: halves(22, 26), kidsShoe: halves(17, 21) },
} as const;

export type ShoeSizing = keyof typeof shoeSizes;
export type SizeRun = keyof typeof sizeRuns | 'shoe';
