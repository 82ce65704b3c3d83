import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import { validateOriginalPrice } from '@framework/storefront-api/prices';
import { normalizePriceRange } from '@offered/framework/storefront-api/priceRange';
import type { BasicProductFragment } from '../operations/responses.generated';
import { toLegacyImage } from './toLegacyImage';
import { toLegacyVariant } from './toLegacyVariant';

/** Converts a listed product. It has no price if its variants differ in price. */
export function toLegacyListProduct(node: Required<BasicProductFragment>): LegacyProduct {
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
