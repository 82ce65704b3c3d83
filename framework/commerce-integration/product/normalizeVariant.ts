import { makeCurrency, validateOriginalPrice } from '@framework/commerce-datasource/records/prices';
import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import type { CommerceOption, CommerceVariant } from './CommerceProduct';
import { normalizeImage } from './normalizeImage';

type SelectedOptions = VariantFragment['selectedOptions'];

/** Values that the product does not list are left out. */
const selectOptionValues = (selected: SelectedOptions, options: readonly CommerceOption[]) =>
  Object.fromEntries(
    selected.flatMap(({ name, value }) => {
      const option = options.find(({ label }) => label === name);
      const optionValue = option?.values.find(({ label }) => label === value);
      return option && optionValue ? [[option.id, { ...optionValue, isSelected: true }]] : [];
    }),
  );

export function normalizeVariant(
  variant: VariantFragment,
  options: readonly CommerceOption[] = [],
): CommerceVariant {
  const price = makeCurrency(variant.priceV2);
  return {
    id: variant.id,
    title: variant.title,
    price,
    originalPrice: validateOriginalPrice(makeCurrency(variant.compareAtPriceV2), price),
    images: variant.image ? [normalizeImage(variant.image)] : undefined,
    optionValues: selectOptionValues(variant.selectedOptions, options),
    available: variant.availableForSale,
  };
}
