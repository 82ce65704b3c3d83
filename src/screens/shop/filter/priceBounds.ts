import { parsePriceFilter } from '@/commerce/products/selectedPrices';
import { i18n } from '@/i18n/i18n';

export const PRICE_FILTER = 'filter.v.price';

/** The minimum and maximum price, as shown to and entered by the shopper. */
export type PriceBounds = { min: string; max: string };

/** At most two, since three digits after a dot are parsed as thousands. Only dinars and rials have three. */
function getDecimals(currency: string): number {
  const { maximumFractionDigits = 2 } = new Intl.NumberFormat('en', {
    currency,
    style: 'currency',
  }).resolvedOptions();
  return Math.min(maximumFractionDigits, 2);
}

/** Returns the bounds of a price filter. One that the shopper has entered may have only one bound. */
export function parsePriceBounds(filter: string | undefined, currency: string): PriceBounds | undefined {
  const price = parsePriceFilter(filter);
  if (!price) return undefined;
  const decimals = getDecimals(currency);
  return { min: price.min?.toFixed(decimals) ?? '', max: price.max?.toFixed(decimals) ?? '' };
}

/**
 * Parses an amount in the format of most of Europe, "1.500" or "1.500,50", or that of other regions, "1,500" or
 * "1,500.50".
 */
function parseAmount(input: string): number | undefined {
  const isEuropean = /,\d{1,2}$|^\d{1,3}(\.\d{3})+$/.test(input);
  const text = isEuropean ? input.replaceAll('.', '').replace(',', '.') : input.replaceAll(',', '');
  const amount = text.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(amount) && amount >= 0 ? amount : undefined;
}

/**
 * Returns the filter as JSON, without invalid amounts. Written by hand, since the storefront requires decimals and
 * `JSON.stringify` drops trailing zeros.
 */
export function createPriceFilter(bounds: PriceBounds): string | undefined {
  const fields = (['min', 'max'] as const).flatMap((name) => {
    const amount = parseAmount(bounds[name]);
    return amount === undefined ? [] : `"${name}":${amount.toFixed(2)}`;
  });
  return fields.length ? `{"price":{${fields}}}` : undefined;
}

/** A currency sign, such as "$", "CA$", "kr." or "円", and the whitespace around it. */
const SIGN = /[a-z]+\.?|[^\d.,-]/gi;

/** Removes the currency sign from an amount, and normalizes full-width digits from Japanese keyboards: "１０００". */
export const removeCurrencySign = (input: string): string => input.normalize('NFKC').replace(SIGN, '');

/** Returns only the currency sign, as written in the shopper's language. */
export const getCurrencySign = (currencyCode: string): string =>
  i18n.currency(0, currencyCode).replace(/[\d.,\s]/g, '');
