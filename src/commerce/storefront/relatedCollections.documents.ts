import type { Documents } from './relatedCollections.generated';

/** The links of a menu with related collections, without any other data. */
export const relatedCollectionsQuery: Documents['relatedCollectionsQuery'] = `query menu($handle: String!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  menu(handle: $handle) {
    items {
      title
      url
    }
  }
}`;
