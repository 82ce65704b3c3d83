import { hidesPrice } from '@/commerce/products/priceRange';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Returns whether a product's price is shown. Products without a visible price can't be bought. */
export const showsPrice = (product: Pick<CorlaProduct, 'productType' | 'tags'>): boolean =>
  product.productType !== SHOPIFY_PRODUCT_TYPE.LOOK && !hidesPrice(product);
