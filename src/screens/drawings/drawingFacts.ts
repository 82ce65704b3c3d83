import { getTitle } from '@/commerce/products/lookUps';
import { makeCurrency } from '@/commerce/products/money';
import { appTimezone, formatDate, formatInTimezone, formattedAppTimezone, isValidDate } from '@/core/dates';
import type { DrawingReduced } from '@/records/loyalty/records.generated';

/** What lists show of a drawing. */

/** Without the colour that follows it. */
export const getDrawingName = ({ product }: Pick<DrawingReduced, 'product'>): string =>
  getTitle(product?.title)[0];

/** Nothing where nobody knows the price. */
export function getDrawingPrice({ product }: Pick<DrawingReduced, 'product'>) {
  const price = product?.variants?.nodes?.[0]?.price;
  return makeCurrency(price?.amount, price?.currencyCode);
}

/** "December 25, 9:00 am EST": in the shopper's own zone. Nothing where nobody knows the time. */
export const formatDrawingTime = (date: string | null, pattern: string): string | undefined =>
  isValidDate(date) ? `${formatInTimezone(date, appTimezone, pattern)} ${formattedAppTimezone}` : undefined;

/** The day on which a win is picked up is one of the store's calendar, wherever the phone is. */
export const formatPickupDay = (date: string, pattern: string): string =>
  formatDate(date.replace(/^(\d{4}-\d\d-\d\d)T.*/, '$1'), pattern);
