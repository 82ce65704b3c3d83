import type { Regional } from '@framework/env/config';
import type { REGION } from '@/core/enums/regions';
import { regionIcons } from '@/theme/images/regionIcons';
import * as helpers from './helpers';
import type { Locale, RegionSelector } from './locale';
import { regionSettings } from './regionSettings';

function createRegionSelector(region: REGION): RegionSelector {
  function select<T>(table: Regional<T>): T;
  function select<T>(table: Partial<Regional<T>>): T | undefined;
  function select<T>(table: Partial<Regional<T>>) {
    return table[region];
  }
  return select;
}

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
    regionSelector: createRegionSelector(region),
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
