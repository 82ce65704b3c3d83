import { shouldShowProduct } from '@/commerce/products/visibility';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Returns whether a customer with these tags may see a product. Lists have already filtered their products. */
export const isProductVisible = (
  customerTags: readonly string[] | null | undefined,
  product: CorlaProduct | undefined,
): boolean =>
  product !== undefined &&
  (product.type === PRODUCT_TYPE.REDUCED || shouldShowProduct(product, customerTags));
