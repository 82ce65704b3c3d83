import type { OptionSwatch } from '@framework/shop-records/CommerceProduct';
import type { VariantFragment } from '@framework/storefront-api/fragments.generated';

/** Returns an empty swatch for a variant without an image, and undefined if the image was not requested. */
export const toSwatch = (image: VariantFragment['swatch3x'] | undefined): OptionSwatch | undefined =>
  image === undefined
    ? undefined
    : { uri: image?.uri, alt: image?.alt ?? undefined, scale: 3, width: 36, height: 36 };

/** Maps each value of an option to the first variant that has it. */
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
