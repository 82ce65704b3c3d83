/* The public API of the storefront integration. */

export * from '@framework/results/results';
export { AccessScopeMap, ProductIndexExpansions } from '@framework/storefront-api/accessScopes';
export { getNetwork } from '@framework/storefront-api/http';
export {
  type CurrencyValue,
  normalizePrice,
  // An alias that other apps use.
  normalizePrice as normalizeCurrencyValue,
  normalizePriceRange,
  validateOriginalPrice,
} from '@framework/storefront-api/prices';
export * from './account/CommerceAccount';
export * from './addresses/CommerceAddress';
export * from './cart/CommerceCart';
export { normalizeCart, normalizeCartItem } from './cart/normalizeCart';
export * from './chain/failures';
export * from './createShopifyIntegration';
export { createShopifySdk } from './createShopifySdk';
export * from './orders/CommerceOrder';
export * from './product/CommerceProduct';
export { normalizeBasicProduct } from './product/normalizeBasicProduct';
export * from './product/normalizeCategory';
export { normalizeImage } from './product/normalizeImage';
export { normalizeOptions, normalizeOptionValues } from './product/normalizeOptions';
export { normalizeProduct } from './product/normalizeProduct';
export { normalizeVariant, selectOptionValues } from './product/normalizeVariant';
export * from './search/CommerceProductIndex';
export { normalizeProductIndex } from './search/normalizeProductIndex';
export { normalizeProductResults } from './search/normalizeProductResults';
export { ProductCollectionSorts } from './search/ProductCollectionSorts';
export { normalizeFilter } from './search/refinements';
export type { IntegrationConfig } from './store/initializeStore';
