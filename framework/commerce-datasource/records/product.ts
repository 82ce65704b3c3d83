import type { ProductNode } from '@framework/storefront-api/boughtProduct';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import { getOptions } from './getOptions';
import { imageFromNode } from './imageFromNode';
import type { LegacyProduct } from './LegacyProduct';
import { ShopifyAPIError } from './ShopifyAPIError';
import { variant } from './variant';

/** Makes the record of a full product. The first variant gives the price. */
export function product(node: ProductNode | null | undefined): LegacyProduct {
  if (!node) throw new ShopifyAPIError('No product');
  const variants = node.variants.edges.map((edge) => edge.node);
  const [first] = variants;
  if (!first) throw new ShopifyAPIError('No product variant information');
  const price = normalizePrice(first.priceV2);
  return {
    id: node.id,
    title: node.title,
    handle: node.handle,
    brand: node.vendor,
    description: node.description,
    images: node.images.edges.map((edge) => imageFromNode(edge.node)),
    price,
    originalPrice: validateOriginalPrice(normalizePrice(first.compareAtPriceV2), price),
    options: getOptions(node.options, variants),
    variants: variants.map(variant),
    available: node.availableForSale,
    inventory: { orderable: node.availableForSale, stock: node.totalInventory ?? undefined },
    ...(node.tags && { tags: node.tags }),
  };
}
