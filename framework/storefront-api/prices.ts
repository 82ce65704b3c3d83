import Big from 'big.js';
import type { Money } from './schema.generated';

export type CurrencyValue = { value: Big; currencyCode: string };

export function normalizePrice(money: Money): CurrencyValue;
export function normalizePrice(money: Money | null | undefined): CurrencyValue | undefined;
export function normalizePrice(money: Money | null | undefined): CurrencyValue | undefined {
  return money ? { value: new Big(money.amount), currencyCode: money.currencyCode } : undefined;
}

/**
 * Returns the price before a reduction: the compare-at price, if it is higher than the price and in the same currency.
 */
export function validateOriginalPrice(
  compareAt: CurrencyValue | undefined,
  price: CurrencyValue | undefined,
): CurrencyValue | undefined {
  if (!compareAt || !price || compareAt.currencyCode !== price.currencyCode) return undefined;
  return compareAt.value.gt(price.value) ? compareAt : undefined;
}
