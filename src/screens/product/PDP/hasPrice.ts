import { hidesPrice } from '@/commerce/products/priceRange';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Whether shoppers are told a product's price. Without one, it isn't sold either. */
export const hasPrice = (product: Pick<CorlaProduct, 'productType' | 'tags'>): boolean =>
  product.productType !== SHOPIFY_PRODUCT_TYPE.LOOK && !hidesPrice(product);
