import type { Regional } from '@framework/env/config';
import { REGION } from '@/core/enums/regions';
import { regionFlags } from '@/theme/images/regionIcons';
import * as helpers from './helpers';
import type { Locale, RegionSelector } from './locale';

function createRegionSelector(region: REGION): RegionSelector {
  function select<T>(table: Regional<T>): T;
  function select<T>(table: Partial<Regional<T>>): T | undefined;
  function select<T>(table: Partial<Regional<T>>) {
    return table[region];
  }
  return select;
}

type Facts = Pick<Locale, 'currencyCountry' | 'geolocationCountry'> & {
  /** Missing when the stored region is unknown. The shopper then gets the store for the rest of the world. */
  region: REGION | undefined;
  /** The first of the device's languages that the app has texts in. */
  language: string | undefined;
};

export function buildLocale(facts: Facts): Locale {
  const { region = REGION.WW, currencyCountry, geolocationCountry } = facts;
  const isCARegion = helpers.inCARegion(region);
  const isEURegion = helpers.inEURegion(region);
  const isUKRegion = helpers.inUKRegion(region);
  const isJALanguage = helpers.isJALanguage(facts.language, region);
  return {
    region,
    regionSelector: createRegionSelector(region),
    regionIcon: regionFlags[region],
    currencyCountry,
    geolocationCountry,
    language: isJALanguage ? 'ja' : 'en',
    isJALanguage,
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
