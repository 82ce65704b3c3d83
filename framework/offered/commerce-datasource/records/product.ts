import type { LegacyProduct } from '@framework/shop-records/legacy/LegacyProduct';
import { ShopifyAPIError } from '@framework/shop-records/legacy/ShopifyAPIError';
import { toLegacyProduct } from '@framework/shop-records/legacy/toLegacyProduct';
import type { ProductNode } from '@framework/storefront-api/toLineProduct';

/** Converts a full product with its stock, if the configuration includes that. */
export function product(node: ProductNode | null | undefined): LegacyProduct {
  if (!node) throw new ShopifyAPIError('No product');
  const inventory = { orderable: node.availableForSale, stock: node.totalInventory ?? undefined };
  return { ...toLegacyProduct(node), inventory };
}
