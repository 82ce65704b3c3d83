/* The records of products, lists and the bag, for the app's own records and for published pages. */

export { normalizePrice, validateOriginalPrice } from '@framework/storefront-api/prices';
export * from './cart/CommerceCart';
export { normalizeCart } from './cart/normalizeCart';
export * from './failures';
export * from './product/CommerceProduct';
export { normalizeBasicProduct } from './product/normalizeBasicProduct';
export * from './product/normalizeCategory';
export { normalizeProduct } from './product/normalizeProduct';
export { selectOptionValues } from './product/normalizeVariant';
export * from './search/CommerceProductIndex';
