import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { SelectedRefinements } from '@framework/commerce-integration';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

/** Returns the search parameters for a page of products. */
export function productIndexParamsToProductQuery(
  keyword: string | undefined,
  pageData: CorlaProductIndex['pageData'],
  refinements?: SelectedRefinements,
  sortBy?: string,
): ProductQuery {
  const { limit, nextCursor, page, prevCursor } = pageData ?? {};
  return { keyword, limit, nextCursor, page, prevCursor, refinements, sortBy };
}
