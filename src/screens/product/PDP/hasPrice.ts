import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasTag } from './hasTag';

/** Whether a product's page names a price. Without one, the page doesn't sell it either. */
export const hasPrice = (product: CorlaProduct): boolean =>
  product.productType !== SHOPIFY_PRODUCT_TYPE.LOOK && !hasTag(product, PRODUCT_TAGS.hidePrice);
