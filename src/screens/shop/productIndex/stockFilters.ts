import type { SelectedRefinements } from '@framework/commerce-integration';
import { IN_STOCK, SOLD_OUT, STOCK_STATUS } from '@/commerce/search/stockStatus';
import { AVAILABILITY_FILTER } from '@/records/shop/CorlaProductIndex';

/** Limits lists to products in stock, or to sold-out ones, unless the shopper's own filters are about stock. */

const isEmpty = (refinements: SelectedRefinements) => Object.keys(refinements).length === 0;

/** The filters for a collection. An empty record asks for everything. */
export function appendInStockFilter(
  refinements?: SelectedRefinements,
  available = true,
): SelectedRefinements {
  if (refinements && (isEmpty(refinements) || refinements[AVAILABILITY_FILTER]?.[0])) return refinements;
  return { ...refinements, [AVAILABILITY_FILTER]: [JSON.stringify({ available })] };
}

/** The filters for a search by keyword, where also an empty list of states asks for everything. */
export function appendInStockSearchFilter(
  refinements?: SelectedRefinements,
  available = true,
): SelectedRefinements {
  if (refinements && (isEmpty(refinements) || refinements[STOCK_STATUS])) return refinements;
  return { ...refinements, [STOCK_STATUS]: [available ? IN_STOCK : SOLD_OUT] };
}
