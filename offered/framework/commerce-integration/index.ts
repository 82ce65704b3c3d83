import { decodeId } from '@framework/storefront-api/ids';

export { normalizeFilter } from '@framework/shop-records/CommerceProductIndex';
export {
  type CurrencyValue,
  normalizePrice as normalizeCurrencyValue,
} from '@framework/storefront-api/prices';
export { AccessScopeMap } from '@offered/framework/storefront-api/accessScopes';
export { getNetwork } from '@offered/framework/storefront-api/getNetwork';
export { normalizePriceRange } from '@offered/framework/storefront-api/priceRange';
export { normalizeAccount } from './account/normalizeAccount';
export { normalizeAddress, normalizeAddresses } from './addresses/normalizeAddress';
export { normalizeCartItem } from './cart/normalizeCart';
export * from './createFullIntegration';
export { createShopifySdk } from './createShopifySdk';
export { normalizeOrder, normalizeOrderItem, normalizeOrders } from './orders/normalizeOrder';
export { normalizeImage } from './product/normalizeImage';
export {
  normalizeOptions,
  normalizeOptionValues,
} from './product/normalizeOptions';
export { normalizeVariant } from './product/normalizeVariant';
export { ProductCollectionSorts } from './search/ProductCollectionSorts';
export { shopifyContainer, shopifyContainer as default } from './shopifyContainer';

const PRODUCT_PREFIX = 'gid://shopify/Product/';

/** Extracts the number from a product's global id. Returns any other text unchanged. */
export const grabShopifyProductId = (text = ''): string => decodeId(text).replace(PRODUCT_PREFIX, '');

/** Always empty: the storefront does not return how an order was paid. */
export const normalizePayment = () => ({});
