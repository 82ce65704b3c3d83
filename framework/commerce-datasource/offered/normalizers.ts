/* Convert the storefront's responses to the data source's records. Other apps use these names, too. */

export {
  normalizePrice as makeCurrency,
  normalizePriceRange as getPrice,
  validateOriginalPrice,
} from '@framework/storefront-api/prices';
export { basicProduct } from '../records/basicProduct';
export { cartApi } from '../records/cartApi';
export { cartApiLine } from '../records/cartApiLine';
export { category } from '../records/category';
export { customer } from '../records/customer';
export { customerAddress } from '../records/customerAddress';
export { getOptions } from '../records/getOptions';
export { imageFromNode } from '../records/imageFromNode';
export { order } from '../records/order';
export { orderItem } from '../records/orderItem';
export { payment, paymentCard } from '../records/payment';
export { product } from '../records/product';
export { productIndex } from '../records/productIndex';
export { savedAddresses } from '../records/savedAddresses';
export { search } from '../records/search';
export { sessionToken } from '../records/sessionToken';
export { variant } from '../records/variant';
export { cart } from './records/cart';
export { cartItem } from './records/cartItem';
export { mailingAddressInputToAddress } from './records/mailingAddressInputToAddress';
export { paymentSettings } from './records/paymentSettings';
export { shipment } from './records/shipment';
export { shippingMethod, shippingMethods } from './records/shippingMethods';
