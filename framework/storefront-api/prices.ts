import Big from 'big.js';
import type { Money } from './schema.generated';

export type CurrencyValue = { value: Big; currencyCode: string };

export function normalizePrice(money: Money): CurrencyValue;
export function normalizePrice(money: Money | null | undefined): CurrencyValue | undefined;
export function normalizePrice(money: Money | null | undefined): CurrencyValue | undefined {
  return money ? { value: new Big(money.amount), currencyCode: money.currencyCode } : undefined;
}

/** A compare-at price is a former price only where it is higher, in the same currency. */
export function validateOriginalPrice(
  compareAt: CurrencyValue | undefined,
  price: CurrencyValue | undefined,
): CurrencyValue | undefined {
  if (!compareAt || !price || compareAt.currencyCode !== price.currencyCode) return undefined;
  return compareAt.value.gt(price.value) ? compareAt : undefined;
}

/** The one price of all variants; nothing where they differ. */
export function normalizePriceRange(range: {
  minVariantPrice: Money;
  maxVariantPrice: Money;
}): CurrencyValue | undefined {
  const { minVariantPrice: min, maxVariantPrice: max } = range;
  return min.amount === max.amount && min.currencyCode === max.currencyCode ? normalizePrice(max) : undefined;
}
