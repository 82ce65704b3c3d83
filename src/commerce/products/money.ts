import type { CurrencyValue } from '@framework/storefront-api/prices';
import Big, { type BigSource } from 'big.js';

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

/** Returns the same currency with another amount. */
export const updateCurrencyValue = (
  value: Maybe<CurrencyValue>,
  amount?: Maybe<BigSource>,
): CurrencyValue | undefined => (value ? makeCurrency(amount ?? value.value, value.currencyCode) : undefined);

/** Returns whether a price has risen. Prices in different currencies can't be compared. */
export const isHigherPrice = (now?: CurrencyValue, before?: CurrencyValue): boolean =>
  Boolean(now && before && now.currencyCode === before.currencyCode && now.value.gt(before.value));

/** Reducer that adds up the products behind a filter's values. */
export const countProducts = (sum: number, { count }: { count?: Maybe<number> }): number =>
  sum + (count ?? 0);
