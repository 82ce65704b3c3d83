import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import Big from 'big.js';
import { defaultCurrency } from '@/core/utilities/money';
import { AVAILABILITY_FILTER } from '@/records/shop/CorlaProductIndex';

type Maybe<T> = T | null | undefined;

const isSameText = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Returns the option with this id. Case doesn't matter. */
export const getOptionsById = <T extends { id: string }>(
  id: string,
  options: Maybe<readonly T[]>,
): T | undefined => options?.find((option) => isSameText(option.id, id));

/** Finds a variant by the value of its only option, the size. */
export const getVariantByOptionValue = <T extends { title?: Maybe<string> }>(
  optionValue: { value: string },
  variants: Maybe<readonly T[]>,
): T | undefined => variants?.find(({ title }) => title && isSameText(title, optionValue.value));

type Line = { price?: Maybe<CurrencyValue>; quantity: number };

export function getSubtotal(lines: readonly Line[]): CurrencyValue {
  const value = lines.reduce(
    (sum, { price, quantity }) => (price ? sum.plus(price.value.times(Math.max(quantity, 1))) : sum),
    new Big(0),
  );
  return { value, currencyCode: lines[0]?.price?.currencyCode || defaultCurrency };
}

/** Returns the filters for a collection with only products in stock, or sold-out ones. An empty record includes all. */
export function appendInStockFilter(
  refinements?: SelectedRefinements,
  available = true,
): SelectedRefinements {
  const includesAll = refinements && Object.keys(refinements).length === 0;
  if (includesAll || refinements?.[AVAILABILITY_FILTER]?.[0]) return refinements;
  return { ...refinements, [AVAILABILITY_FILTER]: [JSON.stringify({ available })] };
}
