export { SHOP_BRANDS } from './brands';
export { createReadonlyRecord } from './createReadonlyRecord';
export * from './drawings';
export { GeoLocationError } from './GeoLocationError';
export * from './loyalty';
export * from './orders';
export * from './products';
export { PRODUCT_TAGS } from './productTags';
export * from './regions';
