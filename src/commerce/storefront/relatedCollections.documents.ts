import type { Documents } from './relatedCollections.generated';

/** The links in a menu of related collections. */
export const relatedCollectionsQuery: Documents['relatedCollectionsQuery'] = `query menu($handle: String!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  menu(handle: $handle) {
    items {
      title
      url
    }
  }
}`;
