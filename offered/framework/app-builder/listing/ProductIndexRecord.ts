import type { LegacyProduct, LegacyProductIndex } from '@framework/shop-records/legacyRecords';
import type { ProductRating } from '@offered/framework/ui-kit/ProductItem/ProductRating';

export type ListedProduct = LegacyProduct & { promotions?: readonly string[]; review?: ProductRating };

/** The products, filters and sort options of a listing. Some sources leave out fields. */
export type ProductIndexRecord = Partial<Omit<LegacyProductIndex, 'products'>> & {
  products?: readonly ListedProduct[];
  /** The first of the loaded pages. `page` is the last. */
  minPage?: number;
};
