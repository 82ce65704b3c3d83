import { isCountryCode } from '@framework/storefront-api/countryCodes';
import type { Locale } from './locale';

/**
 * Returns the country whose prices are requested from the shop. `pricingCountryQuery` has the country that the shop
 * really uses.
 */
export const getShopCountry = ({
  currencyCountry,
  defaultPricingCountry,
}: Pick<Locale, 'currencyCountry' | 'defaultPricingCountry'>): string =>
  isCountryCode(currencyCountry) ? currencyCountry : defaultPricingCountry;
