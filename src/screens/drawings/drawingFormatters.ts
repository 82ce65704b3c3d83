import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { getTitle } from '@/commerce/products/lookUps';
import { formatTime } from '@/core/dates/appTimezone';
import { formatDate, SHORT_DATE_FORMAT } from '@/core/dates/operations';
import { formatPriceRange, makeCurrency } from '@/core/utilities/money';
import type { DrawingReduced } from '@/records/loyalty/records.generated';

/* Formats a drawing's name, price and times. */

/** Returns the product's name, without the color that follows it in the title. */
export const getDrawingName = ({ product }: Pick<DrawingReduced, 'product'>): string =>
  getTitle(product?.title)[0];

/** Returns the product's lowest price, or `undefined` if it is unknown. */
export function getDrawingPrice({ product }: Pick<DrawingReduced, 'product'>) {
  const price = product?.variants?.nodes?.[0]?.price;
  return makeCurrency(price?.amount, price?.currencyCode);
}

/**
 * Returns the price of a size, or the range of all sizes until one is selected. `undefined` if it is unknown or zero.
 */
export function getSizePrice({ product }: DrawingDetails, variantId: string | undefined): string | undefined {
  const { nodes } = product.variants;
  const selected = nodes.filter(({ id }) => id === variantId);
  const prices = (selected.length ? selected : nodes)
    .flatMap(({ price }) => makeCurrency(price?.amount, price?.currencyCode) ?? [])
    .sort((a, b) => a.value.cmp(b.value));
  return prices.at(-1)?.value.gt(0) ? formatPriceRange(prices[0], prices.at(-1)) : undefined;
}

/** Formats a time like "3:30pm Apr 5, 2026", without the minutes on the full hour. `undefined` if it is unknown. */
export function formatDrawingTime(date: string | null, zone: string): string | undefined {
  const hasMinutes = formatTime(date, zone, 'mm') !== '00';
  return formatTime(date, zone, `${hasMinutes ? 'h:mma' : 'ha'} ${SHORT_DATE_FORMAT}`);
}

/** Formats the day on which a win is picked up, in the store's calendar regardless of the phone's time zone. */
export const formatPickupDay = (date: string): string =>
  formatDate(date.replace(/^(\d{4}-\d\d-\d\d)T.*/, '$1'), 'MMMM D, YYYY');
