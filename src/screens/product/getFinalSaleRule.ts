import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { RegionSettings } from '@/core/locale/regionSettings';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

type FinalSaleRule = RegionSettings['finalSaleRule'];

const saleTags: Record<FinalSaleRule, string> = {
  final: PRODUCT_TAGS.finalSale,
  unopenedOnly: PRODUCT_TAGS.euFinalSale,
};

/** Returns the region's rule for returns of final-sale products, if the product is tagged as one. */
export const getFinalSaleRule = (
  product: Pick<CorlaProduct, 'tags'>,
  rule: FinalSaleRule | undefined,
): FinalSaleRule | undefined =>
  rule && product.tags?.some((tag) => tag.includes(saleTags[rule])) ? rule : undefined;
