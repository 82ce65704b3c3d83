import { isCountryCode, isLanguageCode } from '@framework/storefront-api/codes';
import { getLocale } from '@/core/locale/access';

/** For whom a store answers. Every request that names a country or a language takes it from here. */

/** Each region's country, for shoppers whose own is unknown, or unknown to the stores. */
const REGION_COUNTRIES = { CA: 'CA', EU: 'DE', GB: 'GB', JP: 'JP', US: 'US' };

/** Whose prices, and in which of the app's languages. */
export async function getRequestContext(): Promise<{ country: string; language: 'EN' | 'JA' }> {
  const { currencyCountry, isJALanguage, regionSelector } = await getLocale();
  return {
    country: isCountryCode(currencyCountry) ? currencyCountry : regionSelector(REGION_COUNTRIES),
    language: isJALanguage ? 'JA' : 'EN',
  };
}

/** Editorial content is read in the device's own language: it may be translated into more than the app's. */
export async function getContentLanguage(): Promise<string> {
  const { language = '' } = await getLocale();
  const code = language.toUpperCase();
  return isLanguageCode(code) ? code : 'EN';
}
