import type { CurrencyValue } from '@framework/storefront-api/prices';
import { getPrice } from '@/core/utilities/money';
import { i18n } from '@/i18n/i18n';

/** The lowest and highest price of a product's sizes. */
export type PriceRange = readonly [lowest?: CurrencyValue, highest?: CurrencyValue];

export function formatPriceRange([lowest, highest]: PriceRange): string | undefined {
  const text = getPrice(highest);
  if (!text || !lowest || highest?.value.eq(lowest.value)) return text;
  return `${i18n.currency(lowest)}–${text}`;
}
