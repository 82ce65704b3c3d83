import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { ProductNode } from '@offered/framework/storefront-api/toLineProduct';
import { toLegacyImage } from './toLegacyImage';
import { toLegacyOptions } from './toLegacyOptions';
import { toLegacyVariant } from './toLegacyVariant';

type Variant = ProductNode['variants']['edges'][number]['node'];

/** Finds the variant whose price is displayed: the cheapest available one, or the cheapest if all are sold out. */
function findCheapestVariant(variants: readonly Variant[]): Variant | undefined {
  const forSale = variants.filter(({ availableForSale }) => availableForSale);
  const [first] = [...(forSale.length ? forSale : variants)].sort(
    (a, b) => Number(a.priceV2.amount) - Number(b.priceV2.amount),
  );
  return first;
}

/** Converts a full product. */
export function toLegacyProduct(node: ProductNode): LegacyProduct {
  const variants = node.variants.edges.map((edge) => edge.node);
  const cheapest = findCheapestVariant(variants);
  if (!cheapest) throw new ShopifyAPIError('No product variant information');
  const price = normalizePrice(cheapest.priceV2);
  return {
    id: node.id,
    title: node.title,
    handle: node.handle,
    brand: node.vendor,
    description: node.description,
    images: node.images.edges.map((edge) => toLegacyImage(edge.node)),
    price,
    originalPrice: validateOriginalPrice(normalizePrice(cheapest.compareAtPriceV2), price),
    options: toLegacyOptions(node.options, variants),
    variants: variants.map(toLegacyVariant),
    available: node.availableForSale,
    inventory: { orderable: node.availableForSale },
    ...(node.tags && { tags: node.tags }),
  };
}
