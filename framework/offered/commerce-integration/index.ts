import { decodeId } from '@framework/storefront-api/ids';

export { normalizeAccount } from './account/normalizeAccount';
export { normalizeAddress, normalizeAddresses } from './addresses/normalizeAddress';
export * from './createFullIntegration';
export { normalizeOrder, normalizeOrderItem, normalizeOrders } from './orders/normalizeOrder';
export { shopifyContainer, shopifyContainer as default } from './shopifyContainer';

const PRODUCT_PREFIX = 'gid://shopify/Product/';

/** Extracts the number from a product's global id. Returns any other text unchanged. */
export const grabShopifyProductId = (text = ''): string => decodeId(text).replace(PRODUCT_PREFIX, '');

/** Always empty: the storefront does not return how an order was paid. */
export const normalizePayment = () => ({});
