import type { Locale } from './locale';

/** Each region's country for requests on behalf of shoppers whose own country is unknown. */
const REGION_COUNTRIES = { CA: 'CA', EU: 'DE', GB: 'GB', JP: 'JP', US: 'US' };

/** The country that a store request is for: the store refuses a request that names none. */
export const getRequestCountry = ({
  currencyCountry,
  regionSelector,
}: Pick<Locale, 'currencyCountry' | 'regionSelector'>): string =>
  currencyCountry || regionSelector(REGION_COUNTRIES);
