import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { getTitle } from '@/commerce/products/lookUps';
import { makeCurrency } from '@/commerce/products/money';
import { formatTime } from '@/core/dates/appTimezone';
import { formatDate, SHORT_DAY } from '@/core/dates/operations';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { rangeToText } from '@/screens/product/price/rangeToText';

/** Texts about a drawing: name, price and times. */

/** The product's name, without the color that follows it in the title. */
export const getDrawingName = ({ product }: Pick<DrawingReduced, 'product'>): string =>
  getTitle(product?.title)[0];

/** The product's lowest price, or undefined if it is not known. */
export function getDrawingPrice({ product }: Pick<DrawingReduced, 'product'>) {
  const price = product?.variants?.nodes?.[0]?.price;
  return makeCurrency(price?.amount, price?.currencyCode);
}

/** The price of a size, or the range of all of them until one is selected. Undefined if it is not known, or zero. */
export function getSizePrice({ product }: DrawingDetails, variantId: string | undefined): string | undefined {
  const { nodes } = product.variants;
  const selected = nodes.filter(({ id }) => id === variantId);
  const prices = (selected.length ? selected : nodes)
    .flatMap(({ price }) => makeCurrency(price?.amount, price?.currencyCode) ?? [])
    .sort((one, other) => one.value.cmp(other.value));
  return prices.at(-1)?.value.gt(0) ? rangeToText([prices[0], prices.at(-1)]) : undefined;
}

/** "3:30pm Apr 5, 2026", and without the minutes on the full hour. Undefined if the time is not known. */
export function formatDrawingTime(date: string | null, zone: string): string | undefined {
  const hasMinutes = formatTime(date, zone, 'mm') !== '00';
  return formatTime(date, zone, `${hasMinutes ? 'h:mma' : 'ha'} ${SHORT_DAY}`);
}

/** The day on which a win is picked up: a day of the store's calendar, whatever the phone's time zone is. */
export const formatPickupDay = (date: string): string =>
  formatDate(date.replace(/^(\d{4}-\d\d-\d\d)T.*/, '$1'), 'MMMM D, YYYY');
