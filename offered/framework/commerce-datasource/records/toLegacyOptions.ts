import type { LegacyOption } from '@framework/shop-records/legacyRecords';
import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import { toSwatch, variantsByValue } from '@offered/framework/storefront-api/optionValues';

/** Some operations load variants without images. */
type OptionVariant = Pick<VariantFragment, 'selectedOptions' | 'availableForSale'> &
  Partial<Pick<VariantFragment, 'swatch3x'>>;

/** Converts a product's options. Each value has the image and availability of its first variant. */
export const toLegacyOptions = (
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
