import type { CommerceProduct, CommerceVariant } from '@framework/shop-records/CommerceProduct';
import { type CurrencyValue, normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import type { ProductNode } from '@offered/framework/storefront-api/toLineProduct';
import { InvalidVariantFragment } from '../failures';
import { normalizeImage } from './normalizeImage';
import { normalizeOptions } from './normalizeOptions';
import { normalizeVariant } from './normalizeVariant';

/** A product with all its details. Its price is that of the first variant. */
export type FullCommerceProduct = CommerceProduct & {
  description: string;
  price: CurrencyValue;
  variants: CommerceVariant[];
};

/** Converts a product with all its details. Its price is that of the first variant. */
export function normalizeProduct(product: ProductNode): FullCommerceProduct {
  const variants = product.variants.edges.map(({ node }) => node);
  const [first] = variants;
  if (!first) throw InvalidVariantFragment;
  const options = normalizeOptions(product.options, variants);
  const price = normalizePrice(first.priceV2);
  return {
    images: product.images.edges.map(({ node }) => normalizeImage(node)),
    brand: { name: product.vendor },
    options,
    inventory: {
      isOrderable: product.availableForSale,
      quantityInStock: product.totalInventory ?? undefined,
    },
    id: product.id,
    title: product.title,
    slug: product.handle,
    description: product.description,
    price,
    originalPrice: validateOriginalPrice(normalizePrice(first.compareAtPriceV2), price),
    variants: variants.map((variant) => normalizeVariant(variant, options)),
  };
}
