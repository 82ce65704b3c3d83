import { getTitle } from '@/commerce/products/lookUps';
import { makeCurrency } from '@/commerce/products/money';
import { appTimezone, formatDate, formatInTimezone, formattedAppTimezone, isValidDate } from '@/core/dates';
import type { DrawingReduced } from '@/records/loyalty/records.generated';

/** Texts about a drawing: name, price and times. */

/** The product's name, without the colour that follows it in the title. */
export const getDrawingName = ({ product }: Pick<DrawingReduced, 'product'>): string =>
  getTitle(product?.title)[0];

/** The product's price, or undefined if it is not known. */
export function getDrawingPrice({ product }: Pick<DrawingReduced, 'product'>) {
  const price = product?.variants?.nodes?.[0]?.price;
  return makeCurrency(price?.amount, price?.currencyCode);
}

/** "December 25, 9:00 am EST", in the shopper's time zone. Undefined if the time is not known. */
export const formatDrawingTime = (date: string | null, pattern: string): string | undefined =>
  isValidDate(date) ? `${formatInTimezone(date, appTimezone, pattern)} ${formattedAppTimezone}` : undefined;

/** The day on which a win is picked up: a day of the store's calendar, whatever the phone's time zone is. */
export const formatPickupDay = (date: string, pattern: string): string =>
  formatDate(date.replace(/^(\d{4}-\d\d-\d\d)T.*/, '$1'), pattern);
