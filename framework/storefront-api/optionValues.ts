import type { VariantFragment } from './fragments.generated';

/** The picture of a variant as a small dot, for screens of three pixels a point. */
export type OptionSwatch = { uri?: string; alt?: string; scale: number; width: number; height: number };

/** A variant without a picture still has a swatch, an empty one; one whose picture was not read has none. */
export const toSwatch = (picture: VariantFragment['swatch3x'] | undefined): OptionSwatch | undefined =>
  picture === undefined
    ? undefined
    : { uri: picture?.uri, alt: picture?.alt ?? undefined, scale: 3, width: 36, height: 36 };

/** The first variant with each value of an option, which speaks for that value. */
export function variantsByValue<V extends Pick<VariantFragment, 'selectedOptions'>>(
  option: string,
  variants: readonly V[],
): Map<string, V> {
  const byValue = new Map<string, V>();
  for (const variant of variants) {
    for (const { name, value } of variant.selectedOptions) {
      if (name === option && !byValue.has(value)) byValue.set(value, variant);
    }
  }
  return byValue;
}
