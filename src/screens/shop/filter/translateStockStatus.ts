import { IN_STOCK, SOLD_OUT } from '@/commerce/search/searchParameters';
import { i18n, keys } from '@/i18n/i18n';

/** Translates the search's stock values, which the service only returns in English. Returns others unchanged. */
export function translateStockStatus(value: string): string {
  if (value === IN_STOCK) return i18n.string(keys.pdp.inStock);
  return value === SOLD_OUT ? i18n.string(keys.pdp.outOfStock) : value;
}
