import { normalizePriceRange, validateOriginalPrice } from '@framework/storefront-api/prices';
import { InvalidProductFragment } from '../failures';
import type { BasicProductFragment } from '../operations/responses.generated';
import type { CommerceProduct } from './CommerceProduct';
import { normalizeImage } from './normalizeImage';
import { normalizeOptions } from './normalizeOptions';

/** Converts a listed product. */
export function normalizeBasicProduct(product: BasicProductFragment | null | undefined): CommerceProduct {
  if (!product) throw InvalidProductFragment;
  const variants = product.variants?.edges.map(({ node }) => node) ?? [];
  const price = normalizePriceRange(product.priceRange);
  return {
    images: product.images.edges.map(({ node }) => normalizeImage(node)),
    brand: { name: product.vendor },
    options: normalizeOptions(product.options ?? [], variants),
    inventory: {
      isOrderable: product.availableForSale,
      quantityInStock: product.totalInventory ?? undefined,
    },
    id: product.id,
    title: product.title,
    slug: product.handle,
    price,
    originalPrice: validateOriginalPrice(normalizePriceRange(product.compareAtPriceRange), price),
  };
}
