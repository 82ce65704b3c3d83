import { isCountryCode } from '@framework/storefront-api/codes';
import type { Locale } from './locale';

/**
 * Returns the country whose prices are requested from the shop. `pricedCountryQuery` has the country that the shop
 * really uses.
 */
export const getShopCountry = ({
  currencyCountry,
  shopCountry,
}: Pick<Locale, 'currencyCountry' | 'shopCountry'>): string =>
  isCountryCode(currencyCountry) ? currencyCountry : shopCountry;
