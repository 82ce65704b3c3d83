/** The links of a menu alone: a collection names one that leads to its relatives. */
export const relatedCollectionsQuery = `query menu($handle: String!, $country: CountryCode, $language: LanguageCode!)
@inContext(country: $country, language: $language) {
  menu(handle: $handle) {
    items {
      title
      url
    }
  }
}`;
