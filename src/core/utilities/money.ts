import type { CurrencyValue } from '@framework/storefront-api/prices';
import Big, { type BigSource } from 'big.js';
import { i18n } from '@/i18n/i18n';

type Maybe<T> = T | null | undefined;

export const defaultCurrency = 'USD';

/** Creates an amount of money. Returns undefined if the amount is missing or invalid. Zero is valid. */
export const makeCurrency = (
  amount: Maybe<BigSource>,
  currencyCode?: Maybe<string>,
): CurrencyValue | undefined => {
  try {
    return { value: new Big(amount ?? ''), currencyCode: currencyCode || defaultCurrency };
  } catch {
    return undefined;
  }
};

/** Converts money from the loyalty back-end, which omits an amount of zero. */
export const voskMoneyToCurrencyValue = (
  money: Maybe<{ amount?: Maybe<string>; currencyCode?: Maybe<string> }>,
): CurrencyValue | undefined => (money ? makeCurrency(money.amount ?? 0, money.currencyCode) : undefined);

/** Returns whether a price has risen. Prices in different currencies can't be compared. */
export const isHigherPrice = (now?: CurrencyValue, before?: CurrencyValue): boolean =>
  Boolean(now && before && now.currencyCode === before.currencyCode && now.value.gt(before.value));

/** Formats a price in the current language. Returns undefined for a missing amount or zero. */
export const formatPrice = (price: Maybe<CurrencyValue>): string | undefined =>
  price?.value && !price.value.eq(0) ? i18n.currency(price) : undefined;

/** Formats the lowest and highest price of a product's sizes, as one price if they are equal. */
export function formatPriceRange(lowest?: CurrencyValue, highest?: CurrencyValue): string | undefined {
  const text = formatPrice(highest);
  if (!text || !lowest || highest?.value.eq(lowest.value)) return text;
  return `${i18n.currency(lowest)}–${text}`;
}

/** Formats an amount without its currency, with at most two fraction digits and the device's digit grouping. */
export const roundDiscountPoints = (amount: number): string =>
  amount.toLocaleString(undefined, { maximumFractionDigits: 2 });
