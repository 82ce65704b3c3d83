import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { LegacyProductIndex } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ProductReview } from '@framework/ui-kit/ProductItem/ProductReview';

export type ListedProduct = LegacyProduct & { promotions?: readonly string[]; review?: ProductReview };

/** What a listing shows. Sources tell more or less of it. */
export type ProductIndexRecord = Partial<Omit<LegacyProductIndex, 'products'>> & {
  products: readonly ListedProduct[];
  /** The first of the pages that are held; `page` is the last. */
  minPage?: number;
};

/** Where a listing comes from. */
export type ListingSource = {
  fetchProductIndex(query: ProductQuery): Promise<ProductIndexRecord>;
  search(keyword: string, query: ProductQuery): Promise<ProductIndexRecord>;
  /** So many refinements are always chosen, and are none of the shopper's. */
  minRefinements?: number;
};
