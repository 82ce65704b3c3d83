import { isCountryCode } from '@framework/storefront-api/codes';
import type { Locale } from './locale';

/** The country whose prices the shop is asked for. Which it gives is told by `pricedCountryQuery`. */
export const getShopCountry = ({
  currencyCountry,
  shopCountry,
}: Pick<Locale, 'currencyCountry' | 'shopCountry'>): string =>
  isCountryCode(currencyCountry) ? currencyCountry : shopCountry;
