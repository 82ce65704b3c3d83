import type { ImageSourcePropType } from 'react-native';
import type { REGION } from '@/core/enums/regions';
import type { Language, RegionSettings } from './regionSettings';

/** The shopper's region with its settings and its store, the country that prices are for, and the language. */
export type Locale = RegionSettings & {
  readonly region: REGION;
  readonly regionIcon: ImageSourcePropType;
  /** The country whose prices and products the store shows; empty if unknown. */
  readonly currencyCountry: string;
  /** The country in the device's settings, not that of its position; empty if unknown. */
  readonly geolocationCountry: string;
  /** The language of the app's translations and of the editors' content. */
  readonly language: Language;
  readonly isJALanguage: boolean;
  readonly isCARegion: boolean;
  readonly isEURegion: boolean;
  readonly isJPRegion: boolean;
  readonly isUKRegion: boolean;
  /** Also true in Japan, which has the rest of the world's screens. */
  readonly isWWRegion: boolean;
  readonly isCACountry: boolean;
  readonly isEUCountry: boolean;
  readonly isJPCountry: boolean;
  readonly isUKCountry: boolean;
  /** True only for the US. */
  readonly isWWCountry: boolean;
};
