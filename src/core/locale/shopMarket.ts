import { isCountryCode } from '@framework/storefront-api/codes';
import type { Locale } from './locale';

/** The country whose prices the shop is asked for. Which it gives is told by `pricedCountryQuery`. */

type Market = Pick<Locale, 'currencyCountry' | 'region'>;

/** Each region's default country, for shoppers whose own country is unknown, also to the commerce platform. */
const REGION_COUNTRIES: Readonly<Record<Locale['region'], string>> = {
  CA: 'CA',
  EU: 'DE',
  GB: 'GB',
  JP: 'JP',
  US: 'US',
};

export const getShopCountry = ({ currencyCountry, region }: Market): string =>
  isCountryCode(currencyCountry) ? currencyCountry : REGION_COUNTRIES[region];
