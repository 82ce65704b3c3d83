import {
  type CommerceProduct,
  type FullCommerceProduct,
  normalizeProduct as normalizeFull,
  normalizeBasicProduct as normalizeListed,
  normalizePrice,
  selectOptionValues,
  validateOriginalPrice,
} from '@framework/commerce-integration';
import type {
  BasicProductFragment,
  BasicVariantFragment,
} from '@framework/commerce-integration/operations/responses.generated';
import type { ProductFragment, VariantFragment } from '@framework/storefront-api/fragments.generated';
import type { ProductOption, Variant } from '@/records/shop/CorlaProduct';

type Maybe<T> = T | null | undefined;

export type RawProduct = BasicProductFragment | ProductFragment;
export type RawVariant = BasicVariantFragment | VariantFragment;

export function normalizeBasicVariant(variant: RawVariant, options: readonly ProductOption[]): Variant {
  const price = normalizePrice(variant.priceV2);
  return {
    id: variant.id,
    title: variant.title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(variant.compareAtPriceV2), price),
    optionValues: selectOptionValues(variant.selectedOptions, options),
    available: variant.availableForSale,
  };
}

/** Converts a product of a list, with its variants. The result includes the original response. */
export function normalizeBasicProduct(product: Maybe<BasicProductFragment>) {
  const normalized: CommerceProduct = normalizeListed(product);
  return {
    ...normalized,
    variants: product?.variants?.edges.map(({ node }) => normalizeBasicVariant(node, normalized.options)),
    rawResponse: product ?? undefined,
  };
}

export const normalizeProduct = (
  product: Maybe<ProductFragment>,
): FullCommerceProduct & { rawResponse?: ProductFragment } => ({
  ...normalizeFull(product),
  rawResponse: product ?? undefined,
});
