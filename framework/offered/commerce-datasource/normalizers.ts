/* Convert the storefront's responses to the data source's records. Other apps use these names, too. */

export { category } from '@framework/commerce-datasource/records/category';
export { getOptions } from '@framework/commerce-datasource/records/getOptions';
export { imageFromNode } from '@framework/commerce-datasource/records/imageFromNode';
export { variant } from '@framework/commerce-datasource/records/variant';
export { cartApi } from '@framework/offered/commerce-datasource/records/cartApi';
export { cartApiLine } from '@framework/offered/commerce-datasource/records/cartApiLine';
export { customer } from '@framework/offered/commerce-datasource/records/customer';
export { savedAddresses } from '@framework/offered/commerce-datasource/records/savedAddresses';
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
