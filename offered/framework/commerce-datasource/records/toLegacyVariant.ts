import type { LegacyVariant } from '@framework/shop-records/legacyRecords';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { VariantFragment } from '../operations/responses.generated';
import { toLegacyImage } from './toLegacyImage';

/** A variant as returned by the storefront. Those of listed products have no images and metafields. */
export type VariantNode = Pick<VariantFragment, 'id' | 'title' | 'availableForSale' | 'selectedOptions'> &
  Partial<Pick<VariantFragment, 'priceV2' | 'compareAtPriceV2' | 'image' | 'metafields' | 'swatch3x'>>;

export function toLegacyVariant(node: VariantNode): LegacyVariant {
  const price = normalizePrice(node.priceV2);
  return {
    id: node.id,
    title: node.title,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(node.compareAtPriceV2), price),
    available: node.availableForSale,
    images: node.image ? [toLegacyImage(node.image)] : undefined,
    metafields: node.metafields,
    optionValues: node.selectedOptions.map(({ name, value }) => ({ name, value })),
  };
}
