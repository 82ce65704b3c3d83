import { basicProduct as convert } from '@framework/commerce-datasource/records/basicProduct';
import { getOptions } from '@framework/commerce-datasource/records/getOptions';
import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { withOptionalFields } from '@framework/offered/storefront-api/withOptionalFields';
import type { BasicProductFragment } from '../operations/responses.generated';

/** Converts a listed product with those optional fields that were requested. */
export function basicProduct(node: BasicProductFragment | null | undefined): LegacyProduct {
  if (!node) throw new ShopifyAPIError('No product');
  const { tags: _, variants, ...product } = convert(withOptionalFields(node));
  const variantNodes = node.variants?.edges.map((edge) => edge.node);
  return {
    ...product,
    variants: node.variants && variants,
    options: variantNodes?.length && node.options ? getOptions(node.options, variantNodes) : undefined,
    inventory: { orderable: node.availableForSale, stock: node.totalInventory ?? undefined },
    ...(node.tags && { tags: node.tags }),
  };
}
