import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { REGION } from '@/core/enums/regions';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasTag } from './PDP/hasTag';

/** The limit on returning a product: in the EU not once it was opened, elsewhere not at all if its sale is final. */
export function getReturnLimit(
  product: Pick<CorlaProduct, 'tags'>,
  region: REGION | undefined,
): 'opened' | 'final' | undefined {
  if (!region) return undefined;
  if (region === REGION.EU) return hasTag(product, PRODUCT_TAGS.euFinalSale) ? 'opened' : undefined;
  return hasTag(product, PRODUCT_TAGS.finalSale) ? 'final' : undefined;
}
