import type { Regional } from '@framework/env/config';
import { REGION } from '@/core/enums/regions';
import { regionIcons } from '@/theme/images/regionIcons';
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
  const { region, currencyCountry, geolocationCountry } = facts;
  const regionSelector = createRegionSelector(region ?? REGION.WW);
  const { ca, eu, uk, ja, us } = regionIcons;
  const isCARegion = helpers.inCARegion(region);
  const isEURegion = helpers.inEURegion(region);
  const isUKRegion = helpers.inUKRegion(region);
  const isJALanguage = helpers.isJALanguage(facts.language, region);
  return {
    region: region ?? REGION.WW,
    regionSelector,
    regionIcon: regionSelector({ CA: ca, EU: eu, GB: uk, JP: ja, US: us }),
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
