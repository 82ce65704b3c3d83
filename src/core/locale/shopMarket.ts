import { isCountryCode } from '@framework/storefront-api/codes';
import { getCurrencyCode } from './helpers';
import type { Locale } from './locale';

/** Whose prices the shopper sees. */

type Market = Pick<Locale, 'currencyCountry' | 'region'>;

/** Each region's country, for shoppers whose own is unknown, or unknown to the stores. */
const REGION_COUNTRIES: Readonly<Record<Locale['region'], string>> = {
  CA: 'CA',
  EU: 'DE',
  GB: 'GB',
  JP: 'JP',
  US: 'US',
};

export const getShopCountry = ({ currencyCountry, region }: Market): string =>
  isCountryCode(currencyCountry) ? currencyCountry : REGION_COUNTRIES[region];

export const getShopCurrency = (market: Market): string | undefined =>
  getCurrencyCode(getShopCountry(market));
