import type { SelectedRefinements } from '@framework/commerce-integration';
import { IN_STOCK, SOLD_OUT, STOCK_STATUS } from '@/commerce/search/stockStatus';
import { AVAILABILITY_FILTER } from '@/records/shop/CorlaProductIndex';

/* Filters lists by products in stock, or by sold-out ones, unless the shopper has set a stock filter. */

const isEmpty = (refinements: SelectedRefinements) => Object.keys(refinements).length === 0;

/** Returns the filters for a collection. An empty record includes everything. */
export function appendInStockFilter(
  refinements?: SelectedRefinements,
  available = true,
): SelectedRefinements {
  if (refinements && (isEmpty(refinements) || refinements[AVAILABILITY_FILTER]?.[0])) return refinements;
  return { ...refinements, [AVAILABILITY_FILTER]: [JSON.stringify({ available })] };
}

/** Returns the filters for a keyword search. An empty list of stock values also includes everything. */
export function appendInStockSearchFilter(
  refinements?: SelectedRefinements,
  available = true,
): SelectedRefinements {
  if (refinements && (isEmpty(refinements) || refinements[STOCK_STATUS])) return refinements;
  return { ...refinements, [STOCK_STATUS]: [available ? IN_STOCK : SOLD_OUT] };
}
