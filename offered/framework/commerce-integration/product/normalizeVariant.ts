import type {
  CommerceOption,
  CommerceOptionValue,
  CommerceVariant,
} from '@framework/shop-records/CommerceProduct';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { VariantFragment } from '../operations/responses.generated';
import { normalizeImage } from './normalizeImage';

type Variant = Pick<
  VariantFragment,
  'id' | 'title' | 'priceV2' | 'compareAtPriceV2' | 'image' | 'selectedOptions' | 'availableForSale'
>;

type Option<V> = { id: string; label: string; values: readonly V[] };

/**
 * Finds a variant's values among the option values of its product. Values that the product does not list are omitted.
 */
export function selectOptionValues<V extends CommerceOptionValue>(
  selected: VariantFragment['selectedOptions'],
  options: readonly Option<V>[],
): Record<string, V> {
  const optionValues: Record<string, V> = {};
  for (const { name, value } of selected) {
    const option = options.find(({ label }) => label === name);
    const optionValue = option?.values.find(({ label }) => label === value);
    if (option && optionValue) optionValues[option.id] = { ...optionValue, isSelected: true };
  }
  return optionValues;
}

export function normalizeVariant(variant: Variant, options: readonly CommerceOption[] = []): CommerceVariant {
  const price = normalizePrice(variant.priceV2);
  return {
    id: variant.id,
    title: variant.title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant.compareAtPriceV2), price),
    images: variant.image ? [normalizeImage(variant.image)] : undefined,
    optionValues: selectOptionValues(variant.selectedOptions, options),
    available: variant.availableForSale,
  };
}
