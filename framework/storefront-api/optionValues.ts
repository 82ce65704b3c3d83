import type { VariantFragment } from './fragments.generated';

/** A variant's picture as a small dot, for screens with three pixels per point. */
export type OptionSwatch = { uri?: string; alt?: string; scale: number; width: number; height: number };

/** Returns an empty swatch for a variant without a picture, and undefined when the picture was not requested. */
export const toSwatch = (picture: VariantFragment['swatch3x'] | undefined): OptionSwatch | undefined =>
  picture === undefined
    ? undefined
    : { uri: picture?.uri, alt: picture?.alt ?? undefined, scale: 3, width: 36, height: 36 };

/** Maps each value of an option to the first variant that has the value. */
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
