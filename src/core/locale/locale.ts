import type { Regional } from '@framework/env/config';
import type { ImageSourcePropType } from 'react-native';
import type { REGION } from '@/core/enums/regions';

/** Picks the entry of the region in force; a table may leave regions out. */
export type RegionSelector = {
  <T>(table: Regional<T>): T;
  <T>(table: Partial<Regional<T>>): T | undefined;
};

/** Where the shopper shops: the region with its store, the country that prices are for, and the language. */
export type Locale = {
  readonly region: REGION;
  readonly regionSelector: RegionSelector;
  readonly regionIcon: ImageSourcePropType;
  /** The country whose market the store prices and sells for; empty when it is unknown. */
  readonly currencyCountry: string;
  /** The device's country; empty when it is unknown. */
  readonly geolocationCountry: string;
  /** The language that the app speaks, and in which the editors' content is asked for. */
  readonly language: 'en' | 'ja';
  readonly isJALanguage: boolean;
  readonly isCARegion: boolean;
  readonly isEURegion: boolean;
  readonly isJPRegion: boolean;
  readonly isUKRegion: boolean;
  /** Also holds in Japan, which the rest of the world's screens serve. */
  readonly isWWRegion: boolean;
  readonly isCACountry: boolean;
  readonly isEUCountry: boolean;
  readonly isJPCountry: boolean;
  readonly isUKCountry: boolean;
  readonly isWWCountry: boolean;
};
