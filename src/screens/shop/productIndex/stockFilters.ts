import type { SelectedRefinements } from '@framework/commerce-integration';
import { IN_STOCK, SOLD_OUT, STOCK_STATUS } from '@/commerce/search/stockStatus';

/* Filters lists by products in stock, or by sold-out ones, unless the shopper has set a stock filter. */

export const isEmpty = (refinements: SelectedRefinements) => Object.keys(refinements).length === 0;

/** Returns the filters for a keyword search. An empty list of stock values also includes everything. */
export function appendInStockSearchFilter(
  refinements?: SelectedRefinements,
  available = true,
): SelectedRefinements {
  if (refinements && (isEmpty(refinements) || refinements[STOCK_STATUS])) return refinements;
  return { ...refinements, [STOCK_STATUS]: [available ? IN_STOCK : SOLD_OUT] };
}
