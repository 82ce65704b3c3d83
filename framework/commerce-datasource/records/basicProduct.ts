import { normalizePriceRange, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { BasicProductFragment } from '../operations/responses.generated';
import { getOptions } from './getOptions';
import { imageFromNode } from './imageFromNode';
import type { LegacyProduct } from './LegacyProduct';
import { ShopifyAPIError } from './ShopifyAPIError';
import { variant } from './variant';

/** Converts a listed product. It has no price if its variants differ in price. */
export function basicProduct(node: BasicProductFragment | null | undefined): LegacyProduct {
  if (!node) throw new ShopifyAPIError('No product');
  const variants = node.variants?.edges.map((edge) => edge.node);
  const price = normalizePriceRange(node.priceRange);
  return {
    id: node.id,
    title: node.title,
    handle: node.handle,
    brand: node.vendor,
    images: node.images.edges.map((edge) => imageFromNode(edge.node)),
    price,
    originalPrice: validateOriginalPrice(normalizePriceRange(node.compareAtPriceRange), price),
    options: variants?.length && node.options ? getOptions(node.options, variants) : undefined,
    variants: variants?.map(variant),
    available: node.availableForSale,
    inventory: { orderable: node.availableForSale, stock: node.totalInventory ?? undefined },
    ...(node.tags && { tags: node.tags }),
  };
}
