import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { RegionSettings } from '@/core/locale/regionSettings';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasTagContaining } from './PDP/hasTagContaining';

type ReturnLimit = RegionSettings['returnLimit'];

const tags: Record<ReturnLimit, string> = { final: PRODUCT_TAGS.finalSale, opened: PRODUCT_TAGS.euFinalSale };

/** Returns the limit on returning a product, if it has the region's tag for one. */
export const getReturnLimit = (
  product: Pick<CorlaProduct, 'tags'>,
  limit: ReturnLimit | undefined,
): ReturnLimit | undefined => (limit && hasTagContaining(product, tags[limit]) ? limit : undefined);
