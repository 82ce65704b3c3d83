/* Convert the storefront's responses to the data source's records. Other apps use these names, too. */

export {
  normalizePrice as makeCurrency,
  validateOriginalPrice,
} from '@framework/storefront-api/prices';
export { normalizePriceRange as getPrice } from '@offered/framework/storefront-api/priceRange';
export { basicProduct } from './records/basicProduct';
export { cart } from './records/cart';
export { cartApi } from './records/cartApi';
export { cartApiLine } from './records/cartApiLine';
export { cartItem } from './records/cartItem';
export { customer } from './records/customer';
export { customerAddress } from './records/customerAddress';
export { mailingAddressInputToAddress } from './records/mailingAddressInputToAddress';
export { order } from './records/order';
export { orderItem } from './records/orderItem';
export { payment, paymentCard } from './records/payment';
export { paymentSettings } from './records/paymentSettings';
export { product } from './records/product';
export { productIndex } from './records/productIndex';
export { savedAddresses } from './records/savedAddresses';
export { search } from './records/search';
export { sessionToken } from './records/sessionToken';
export { shipment } from './records/shipment';
export { shippingMethod, shippingMethods } from './records/shippingMethods';
export { toLegacyCategory as category } from './records/toLegacyCategory';
export { toLegacyImage as imageFromNode } from './records/toLegacyImage';
export { toLegacyOptions as getOptions } from './records/toLegacyOptions';
export { toLegacyVariant as variant } from './records/toLegacyVariant';
