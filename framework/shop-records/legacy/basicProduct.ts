import type { BasicProductFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePriceRange, validateOriginalPrice } from '@framework/storefront-api/prices';
import { imageFromNode } from './imageFromNode';
import type { LegacyProduct } from './LegacyProduct';
import { variant } from './variant';

/** Converts a listed product. It has no price if its variants differ in price. */
export function basicProduct(node: BasicProductFragment): LegacyProduct {
  const price = normalizePriceRange(node.priceRange);
  return {
    id: node.id,
    title: node.title,
    handle: node.handle,
    brand: node.vendor,
    images: node.images.edges.map((edge) => imageFromNode(edge.node)),
    price,
    originalPrice: validateOriginalPrice(normalizePriceRange(node.compareAtPriceRange), price),
    variants: node.variants.edges.map((edge) => variant(edge.node)),
    available: node.availableForSale,
    inventory: { orderable: node.availableForSale },
    tags: node.tags,
  };
}
