import { regionIcons } from '@/theme/images/regionIcons';
import * as helpers from './helpers';
import type { Locale } from './locale';
import { regionSettings } from './regionSettings';

/** The values that all others of a locale are derived from. */
type LocaleBasis = Pick<Locale, 'currencyCountry' | 'geolocationCountry' | 'language' | 'region'>;

export function buildLocale(basis: LocaleBasis): Locale {
  const { region, currencyCountry, geolocationCountry, language } = basis;
  const isCARegion = helpers.inCARegion(region);
  const isEURegion = helpers.inEURegion(region);
  const isUKRegion = helpers.inUKRegion(region);
  return {
    ...regionSettings[region],
    region,
    regionIcon: regionIcons[region],
    currencyCountry,
    geolocationCountry,
    language,
    isJALanguage: language === 'ja',
    isCARegion,
    isEURegion,
    isJPRegion: helpers.inJPRegion(region),
    isUKRegion,
    isWWRegion: !(isCARegion || isEURegion || isUKRegion),
    isCACountry: helpers.isCountryInCA(currencyCountry),
    isEUCountry: helpers.isCountryInEU(currencyCountry),
    isJPCountry: helpers.isCountryInJP(currencyCountry),
    isUKCountry: helpers.isCountryInUK(currencyCountry),
    isWWCountry: helpers.isCountryInWW(currencyCountry),
  };
}
