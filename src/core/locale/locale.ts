import type { ImageSourcePropType } from 'react-native';
import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import { REGION } from '@/core/enums/regions';
import { regionIcons } from '@/theme/images/regionIcons';
import { type Language, type RegionSettings, regionSettings } from './regionSettings';

/** The values that all others of a locale are derived from. */
type LocaleBasis = {
  readonly region: REGION;
  /** The country whose prices and products the store shows; empty if unknown. */
  readonly currencyCountry: string;
  /** The country in the device's settings, not that of its position; empty if unknown. */
  readonly geolocationCountry: string;
  /** The language of the app's translations and of the editors' content. */
  readonly language: Language;
};

/** The shopper's region with its settings and its store, the country that prices are for, and the language. */
export type Locale = LocaleBasis &
  RegionSettings & { readonly isJALanguage: boolean; readonly regionIcon: ImageSourcePropType };

/** Only for crash reports, which contain the locale. Code reads the region's settings instead. */
const getFlags = ({ currencyCountry, region }: LocaleBasis) => ({
  isCARegion: region === REGION.CA,
  isEURegion: region === REGION.EU,
  isJPRegion: region === REGION.JP,
  isUKRegion: region === REGION.UK,
  // Japan has the rest of the world's screens.
  isWWRegion: region === REGION.WW || region === REGION.JP,
  isCACountry: currencyCountry === 'CA',
  isEUCountry: currencyCountry === 'EU' || supportedEUCountries.includes(currencyCountry),
  isJPCountry: currencyCountry === 'JP',
  isUKCountry: currencyCountry === 'GB',
  isWWCountry: currencyCountry === 'US',
});

export const buildLocale = (basis: LocaleBasis): Locale => ({
  ...regionSettings[basis.region],
  ...basis,
  isJALanguage: basis.language === 'ja',
  regionIcon: regionIcons[basis.region],
  ...getFlags(basis),
});
