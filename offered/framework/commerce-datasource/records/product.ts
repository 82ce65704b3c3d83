import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { ProductNode } from '@offered/framework/storefront-api/toLineProduct';
import { toLegacyProduct } from './toLegacyProduct';

/** Converts a full product with its stock, if the configuration includes that. */
export function product(node: ProductNode | null | undefined): LegacyProduct {
  if (!node) throw new ShopifyAPIError('No product');
  const inventory = { orderable: node.availableForSale, stock: node.totalInventory ?? undefined };
  return { ...toLegacyProduct(node), inventory };
}
