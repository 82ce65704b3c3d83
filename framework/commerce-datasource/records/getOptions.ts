import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import { toSwatch, variantsByValue } from '@framework/storefront-api/optionValues';
import type { LegacyOption } from './LegacyProduct';

/** Not every operation reads the variants' pictures. */
type OptionVariant = Pick<VariantFragment, 'selectedOptions' | 'availableForSale'> &
  Partial<Pick<VariantFragment, 'swatch3x'>>;

/** The first variant with a value says whether it can be had, and lends it its picture. */
export const getOptions = (
  options: readonly { name: string; values: readonly string[] }[],
  variants: readonly OptionVariant[],
): LegacyOption[] =>
  options.map(({ name, values }) => {
    const byValue = variantsByValue(name, variants);
    return {
      id: name,
      name,
      values: values.map((value) => {
        const variant = byValue.get(value);
        return {
          name: value,
          value,
          available: variant?.availableForSale,
          swatch: toSwatch(variant?.swatch3x),
        };
      }),
    };
  });
