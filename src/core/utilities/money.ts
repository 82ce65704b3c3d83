import type { CurrencyValue } from '@framework/storefront-api/prices';
import Big from 'big.js';
import { i18n } from '@/i18n/i18n';

/** Formats a price in the current language. Returns undefined for a missing amount or zero. */
export function getPrice(price: CurrencyValue | null | undefined, isRounded = false): string | undefined {
  if (!price?.value || price.value.eq(0)) return undefined;
  if (!isRounded) return i18n.currency(price);
  const roundedPrice = { ...price, value: price.value.round(0, Big.roundHalfUp) };
  return i18n.currency(roundedPrice, undefined, { minimumFractionDigits: 0, maximumFractionDigits: 0 });
}

/** Formats the lowest and highest price of a product's sizes, as one price if they are equal. */
export function formatPriceRange(lowest?: CurrencyValue, highest?: CurrencyValue): string | undefined {
  const text = getPrice(highest);
  if (!text || !lowest || highest?.value.eq(lowest.value)) return text;
  return `${i18n.currency(lowest)}–${text}`;
}

/** Formats an amount without its currency, with at most two fraction digits and the device's digit grouping. */
export const roundDiscountPoints = (amount: number): string =>
  amount.toLocaleString(undefined, { maximumFractionDigits: 2 });
