import type { Documents } from './countries.generated';

export const localizationQuery: Documents['localizationQuery'] = `query localization($language: LanguageCode!) @inContext(language: $language) {
  localization {
    availableCountries {
      isoCode
      name
    }
  }
}`;
