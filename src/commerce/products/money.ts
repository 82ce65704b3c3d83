import type { CurrencyValue } from '@framework/storefront-api/prices';
import Big, { type BigSource } from 'big.js';

type Maybe<T> = T | null | undefined;

export const defaultCurrency = 'USD';

/** Nothing for an amount that is missing or no number; zero is one. */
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

/** Money as the storefront sends it. */
export const moneyToCurrencyValue = (
  money: Maybe<{ amount: string; currencyCode?: Maybe<string> }>,
): CurrencyValue | undefined => makeCurrency(money?.amount, money?.currencyCode);

/** Money as the back-end sends it, which leaves an amount of zero out. */
export const voskMoneyToCurrencyValue = (
  money: Maybe<{ amount?: Maybe<string>; currencyCode?: Maybe<string> }>,
): CurrencyValue | undefined => (money ? makeCurrency(money.amount ?? 0, money.currencyCode) : undefined);

/** The same money with another amount. */
export const updateCurrencyValue = (
  value: Maybe<CurrencyValue>,
  amount?: Maybe<BigSource>,
): CurrencyValue | undefined => (value ? makeCurrency(amount ?? value.value, value.currencyCode) : undefined);

type Line = { price?: Maybe<CurrencyValue>; quantity: number };

export function getSubtotal(lines: readonly Line[]): CurrencyValue {
  const value = lines.reduce(
    (sum, { price, quantity }) => (price ? sum.plus(price.value.times(Math.max(quantity, 1))) : sum),
    new Big(0),
  );
  return { value, currencyCode: lines[0]?.price?.currencyCode || defaultCurrency };
}

/** Adds up how many products the values of a filter stand for. */
export const countProducts = (sum: number, { count }: { count?: Maybe<number> }): number =>
  sum + (count ?? 0);
