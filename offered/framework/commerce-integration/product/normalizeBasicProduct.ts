import type { CommerceProduct } from '@framework/shop-records/CommerceProduct';
import { validateOriginalPrice } from '@framework/storefront-api/prices';
import { normalizePriceRange } from '@offered/framework/storefront-api/priceRange';
import type { BasicProductFragment } from '../operations/responses.generated';
import { normalizeImage } from './normalizeImage';
import { normalizeOptions } from './normalizeOptions';

/** Converts a listed product. */
export function normalizeBasicProduct(product: Required<BasicProductFragment>): CommerceProduct {
  const variants = product.variants.edges.map(({ node }) => node);
  const price = normalizePriceRange(product.priceRange);
  return {
    images: product.images.edges.map(({ node }) => normalizeImage(node)),
    brand: { name: product.vendor },
    options: normalizeOptions(product.options, variants),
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
