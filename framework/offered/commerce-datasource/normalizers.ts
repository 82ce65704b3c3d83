/* Convert the storefront's responses to the data source's records. Other apps use these names, too. */

export { cartApi } from '@framework/offered/commerce-datasource/records/cartApi';
export { cartApiLine } from '@framework/offered/commerce-datasource/records/cartApiLine';
export { customer } from '@framework/offered/commerce-datasource/records/customer';
export { savedAddresses } from '@framework/offered/commerce-datasource/records/savedAddresses';
export { toLegacyCategory as category } from '@framework/shop-records/legacy/LegacyCategory';
export { toLegacyImage as imageFromNode } from '@framework/shop-records/legacy/toLegacyImage';
export { toLegacyOptions as getOptions } from '@framework/shop-records/legacy/toLegacyOptions';
export { toLegacyVariant as variant } from '@framework/shop-records/legacy/toLegacyVariant';
export {
  normalizePrice as makeCurrency,
  normalizePriceRange as getPrice,
  validateOriginalPrice,
} from '@framework/storefront-api/prices';
export { basicProduct } from './records/basicProduct';
export { cart } from './records/cart';
export { cartItem } from './records/cartItem';
export { customerAddress } from './records/customerAddress';
export { mailingAddressInputToAddress } from './records/mailingAddressInputToAddress';
export { order } from './records/order';
export { orderItem } from './records/orderItem';
export { payment, paymentCard } from './records/payment';
export { paymentSettings } from './records/paymentSettings';
export { product } from './records/product';
export { productIndex } from './records/productIndex';
export { search } from './records/search';
export { sessionToken } from './records/sessionToken';
export { shipment } from './records/shipment';
export { shippingMethod, shippingMethods } from './records/shippingMethods';
