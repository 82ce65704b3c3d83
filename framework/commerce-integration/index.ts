/* The public API of the storefront integration. */

export { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
export * from './account/CommerceAccount';
export * from './addresses/CommerceAddress';
export * from './cart/CommerceCart';
export { normalizeCart } from './cart/normalizeCart';
export * from './createShopifyIntegration';
export * from './createShopRequests';
export * from './failures';
export * from './orders/CommerceOrder';
export * from './product/CommerceProduct';
export { normalizeBasicProduct } from './product/normalizeBasicProduct';
export * from './product/normalizeCategory';
export { normalizeProduct } from './product/normalizeProduct';
export { selectOptionValues } from './product/normalizeVariant';
export * from './search/CommerceProductIndex';
export { normalizeListing } from './search/normalizeProductIndex';
export { normalizeResultList } from './search/normalizeProductResults';
export type { IntegrationConfig } from './sharedVariables';
