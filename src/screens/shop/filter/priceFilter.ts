import { defaultCurrency } from '@/commerce/products/money';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { Locale } from '@/core/locale/locale';
import { getShopCurrency } from '@/core/locale/shopMarket';
import { i18n } from '@/i18n/i18n';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

export const PRICE_FILTER = 'filter.v.price';

/** The lowest and the highest price, as the shopper sees and types them. */
export type PriceBounds = { min: string; max: string };

const isPriceFilter = g.object({ price: g.object({ min: g.number(), max: g.number() }) });

const getDecimals = (currency: string) =>
  new Intl.NumberFormat('en', { currency, style: 'currency' }).resolvedOptions().maximumFractionDigits;

/** The prices of a list's cheapest and dearest product, from the filter that the list offers. */
export function readPriceBounds(filter: string | undefined, currency: string): PriceBounds | undefined {
  const price = parseJSON(filter, isPriceFilter, { ignoreError: true })?.price;
  if (!price) return undefined;
  const decimals = getDecimals(currency);
  return { min: price.min.toFixed(decimals), max: price.max.toFixed(decimals) };
}

/** Reads an amount with a comma before the decimals, as in most of Europe, or before the thousands. */
function readAmount(typed: string): number | undefined {
  const hasDecimalComma = /,\d{1,2}$/.test(typed);
  const text = hasDecimalComma ? typed.replaceAll('.', '').replace(',', '.') : typed.replaceAll(',', '');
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

/** The currency of a list's prices. For an empty list it is that of the shopper's country. */
export const getListCurrency = (
  { products }: Pick<CorlaProductIndex, 'products'>,
  locale?: Pick<Locale, 'currencyCountry' | 'region'>,
): string =>
  products.map(({ minPrice, price }) => price ?? minPrice).find(Boolean)?.currencyCode ??
  (locale && getShopCurrency(locale)) ??
  defaultCurrency;

/** A currency's sign, be it "$", "CA$", "kr." or "円", and the blanks around it. */
const SIGN = /[a-z]+\.?|[^\d.,-]/gi;

/** A typed amount without its currency sign, and with plain digits: Japanese keyboards also write "１０００". */
export const removeCurrencySign = (typed: string): string => typed.normalize('NFKC').replace(SIGN, '');

/** The currency's sign alone, as the shopper's language writes it. */
export const getCurrencySign = (currencyCode: string): string =>
  i18n.currency(0, currencyCode).replace(/[\d.,\s]/g, '');
