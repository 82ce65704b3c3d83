import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import type { BasicProductFragment } from '@framework/storefront-api/fragments.generated';
import { validateOriginalPrice } from '@framework/storefront-api/prices';
import { normalizePriceRange } from '@offered/framework/storefront-api/priceRange';
import { toLegacyImage } from './toLegacyImage';
import { toLegacyVariant } from './toLegacyVariant';

/** Converts a listed product. It has no price if its variants differ in price. */
export function toLegacyListProduct(node: BasicProductFragment): LegacyProduct {
  const price = normalizePriceRange(node.priceRange);
  return {
    id: node.id,
    title: node.title,
    handle: node.handle,
    brand: node.vendor,
    images: node.images.edges.map((edge) => toLegacyImage(edge.node)),
    price,
    originalPrice: validateOriginalPrice(normalizePriceRange(node.compareAtPriceRange), price),
    variants: node.variants.edges.map((edge) => toLegacyVariant(edge.node)),
    available: node.availableForSale,
    inventory: { orderable: node.availableForSale },
    tags: node.tags,
  };
}
