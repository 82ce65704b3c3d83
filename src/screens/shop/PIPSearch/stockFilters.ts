import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { IN_STOCK, STOCK_STATUS } from '@/commerce/search/searchParameters';

/**
 * Returns the filters for a keyword search, by default only for products in stock. An empty record, or an empty list of
 * stock values, includes everything.
 */
export function appendInStockSearchFilter(refinements?: SelectedRefinements): SelectedRefinements {
  if (refinements && (Object.keys(refinements).length === 0 || refinements[STOCK_STATUS])) return refinements;
  return { ...refinements, [STOCK_STATUS]: [IN_STOCK] };
}
