import { decodeId, readResourceId } from '@framework/storefront-api/ids';

const PRODUCT_PREFIX = 'gid://shopify/Product/';

/** Distinguishes a global id from a handle. The storefront finds records by either. */
export function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}

/** Extracts the number from a product's global id. Returns any other text unchanged. */
export const grabShopifyProductId = (text = ''): string => decodeId(text).replace(PRODUCT_PREFIX, '');
