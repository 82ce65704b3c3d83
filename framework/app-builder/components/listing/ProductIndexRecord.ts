import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { LegacyProductIndex } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ProductRating } from '@framework/ui-kit/ProductItem/ProductRating';

export type ListedProduct = LegacyProduct & { promotions?: readonly string[]; review?: ProductRating };

/** The products, filters and sort options of a listing. Some sources leave out fields. */
export type ProductIndexRecord = Partial<Omit<LegacyProductIndex, 'products'>> & {
  products?: readonly ListedProduct[];
  /** The first of the loaded pages. `page` is the last. */
  minPage?: number;
};

/** The source from which a listing loads its products. */
export type ListingSource = {
  fetchProductIndex(query: ProductQuery): Promise<ProductIndexRecord>;
  search(keyword: string, query: ProductQuery): Promise<ProductIndexRecord>;
  /** The number of refinements that the source itself always selects. They don't count as the shopper's filters. */
  minRefinements?: number;
};
