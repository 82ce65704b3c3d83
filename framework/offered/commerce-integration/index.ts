import { decodeId } from '@framework/storefront-api/ids';

export { AccessScopeMap } from '@framework/offered/storefront-api/accessScopes';
export { getNetwork } from '@framework/offered/storefront-api/getNetwork';
export { normalizeCartItem } from '@framework/shop-records/cart/normalizeCart';
export { normalizeImage } from '@framework/shop-records/product/normalizeImage';
export {
  normalizeOptions,
  normalizeOptionValues,
} from '@framework/shop-records/product/normalizeOptions';
export { normalizeVariant } from '@framework/shop-records/product/normalizeVariant';
export { normalizeFilter } from '@framework/shop-records/search/refinements';
export {
  type CurrencyValue,
  normalizePrice as normalizeCurrencyValue,
  normalizePriceRange,
} from '@framework/storefront-api/prices';
export { normalizeAccount } from './account/normalizeAccount';
export { normalizeAddress, normalizeAddresses } from './addresses/normalizeAddress';
export * from './createFullIntegration';
export { createShopifySdk } from './createShopifySdk';
export { normalizeOrder, normalizeOrderItem, normalizeOrders } from './orders/normalizeOrder';
export { ProductCollectionSorts } from './search/ProductCollectionSorts';
export { shopifyContainer, shopifyContainer as default } from './shopifyContainer';

const PRODUCT_PREFIX = 'gid://shopify/Product/';

/** Extracts the number from a product's global id. Returns any other text unchanged. */
export const grabShopifyProductId = (text = ''): string => decodeId(text).replace(PRODUCT_PREFIX, '');

/** Always empty: the storefront does not return how an order was paid. */
export const normalizePayment = () => ({});
