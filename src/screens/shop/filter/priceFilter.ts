import { readPriceFilter } from '@/commerce/products/selectedPrices';
import { i18n } from '@/i18n/i18n';

export const PRICE_FILTER = 'filter.v.price';

/** The lowest and the highest price, as the shopper sees and types them. */
export type PriceBounds = { min: string; max: string };

/** At most two, since three digits after a dot are read as thousands. Only dinars and rials have three. */
function getDecimals(currency: string): number {
  const { maximumFractionDigits = 2 } = new Intl.NumberFormat('en', {
    currency,
    style: 'currency',
  }).resolvedOptions();
  return Math.min(maximumFractionDigits, 2);
}

/** The bounds of a price filter, be it the one that a list offers or the shopper's own, which may have only one. */
export function readPriceBounds(filter: string | undefined, currency: string): PriceBounds | undefined {
  const price = readPriceFilter(filter);
  if (!price) return undefined;
  const decimals = getDecimals(currency);
  return { min: price.min?.toFixed(decimals) ?? '', max: price.max?.toFixed(decimals) ?? '' };
}

/** Reads an amount as in most of Europe, "1.500" or "1.500,50", or as elsewhere, "1,500" or "1,500.50". */
function readAmount(typed: string): number | undefined {
  const isEuropean = /,\d{1,2}$|^\d{1,3}(\.\d{3})+$/.test(typed);
  const text = isEuropean ? typed.replaceAll('.', '').replace(',', '.') : typed.replaceAll(',', '');
  const amount = text.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(amount) && amount >= 0 ? amount : undefined;
}

/** Writes the filter by hand: the storefront wants decimals, which no JSON writer keeps. Leaves invalid amounts out. */
export function writePriceFilter(bounds: PriceBounds): string | undefined {
  const members = (['min', 'max'] as const).flatMap((name) => {
    const amount = readAmount(bounds[name]);
    return amount === undefined ? [] : `"${name}":${amount.toFixed(2)}`;
  });
  return members.length ? `{"price":{${members}}}` : undefined;
}

/** A currency's sign, be it "$", "CA$", "kr." or "円", and the blanks around it. */
const SIGN = /[a-z]+\.?|[^\d.,-]/gi;

/** A typed amount without its currency sign, and with plain digits: Japanese keyboards also write "１０００". */
export const removeCurrencySign = (typed: string): string => typed.normalize('NFKC').replace(SIGN, '');

/** The currency's sign alone, as the shopper's language writes it. */
export const getCurrencySign = (currencyCode: string): string =>
  i18n.currency(0, currencyCode).replace(/[\d.,\s]/g, '');
