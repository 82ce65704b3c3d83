import { type CurrencyValue, normalizePrice } from '@framework/storefront-api/prices';
import type { Money } from '@framework/storefront-api/schema.generated';

/** Returns the price shared by all variants, or undefined if they differ. */
export function normalizePriceRange(range: {
  minVariantPrice: Money;
  maxVariantPrice: Money;
}): CurrencyValue | undefined {
  const { minVariantPrice: min, maxVariantPrice: max } = range;
  return min.amount === max.amount && min.currencyCode === max.currencyCode ? normalizePrice(max) : undefined;
}
