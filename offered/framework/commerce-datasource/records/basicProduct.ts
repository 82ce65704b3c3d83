import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import { withOptionalFields } from '@offered/framework/storefront-api/withOptionalFields';
import type { BasicProductFragment } from '../operations/responses.generated';
import { toLegacyListProduct } from './toLegacyListProduct';
import { toLegacyOptions } from './toLegacyOptions';

/** Converts a listed product with those optional fields that were requested. */
export function basicProduct(node: BasicProductFragment | null | undefined): LegacyProduct {
  if (!node) throw new ShopifyAPIError('No product');
  const { tags: _, variants, ...product } = toLegacyListProduct(withOptionalFields(node));
  const variantNodes = node.variants?.edges.map((edge) => edge.node);
  return {
    ...product,
    variants: node.variants && variants,
    options: variantNodes?.length && node.options ? toLegacyOptions(node.options, variantNodes) : undefined,
    inventory: { orderable: node.availableForSale, stock: node.totalInventory ?? undefined },
    ...(node.tags && { tags: node.tags }),
  };
}
