/** The links of a menu with related collections, without any other data. */
export const relatedCollectionsQuery = `query menu($handle: String!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  menu(handle: $handle) {
    items {
      title
      url
    }
  }
}`;
