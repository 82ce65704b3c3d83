import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import type { LegacyOption, OptionSwatch } from './LegacyProduct';

/** Not every operation reads the variants' pictures. */
type OptionVariant = Pick<VariantFragment, 'selectedOptions' | 'availableForSale'> &
  Partial<Pick<VariantFragment, 'swatch3x'>>;

const SWATCH_SIZE = { scale: 3, width: 36, height: 36 };

const toSwatch = (picture: VariantFragment['swatch3x']): OptionSwatch => ({
  uri: picture?.uri,
  alt: picture?.alt ?? undefined,
  ...SWATCH_SIZE,
});

/** The first variant with each value, by option and value. */
function indexVariants(variants: readonly OptionVariant[]) {
  const index = new Map<string, Map<string, OptionVariant>>();
  for (const variant of variants) {
    for (const { name, value } of variant.selectedOptions) {
      const byValue = index.get(name) ?? new Map<string, OptionVariant>();
      if (!byValue.has(value)) byValue.set(value, variant);
      index.set(name, byValue);
    }
  }
  return index;
}

/** The first variant with a value says whether it can be had, and lends it its picture. */
export function getOptions(
  options: readonly { name: string; values: readonly string[] }[],
  variants: readonly OptionVariant[],
): LegacyOption[] {
  const index = indexVariants(variants);
  return options.map(({ name, values }) => ({
    id: name,
    name,
    values: values.map((value) => {
      const variant = index.get(name)?.get(value);
      // A variant without a picture still has a swatch, an empty one; one whose picture was not read has none.
      const swatch = variant?.swatch3x === undefined ? undefined : toSwatch(variant.swatch3x);
      return { name: value, value, available: variant?.availableForSale, swatch };
    }),
  }));
}
