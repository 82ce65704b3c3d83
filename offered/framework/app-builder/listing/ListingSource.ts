import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import type { ProductIndexRecord } from './ProductIndexRecord';

/** The source from which a listing loads its products. */
export type ListingSource = {
  fetchProductIndex(query: ProductQuery): Promise<ProductIndexRecord>;
  search(keyword: string, query: ProductQuery): Promise<ProductIndexRecord>;
  /** The number of refinements that the source itself always selects. They don't count as the shopper's filters. */
  minRefinements?: number;
};
