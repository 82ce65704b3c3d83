import { documents } from '@framework/commerce-integration/operations/operations';

/** Reads so many products at once, each under a name of its own: "p0" is the one with the handle "h0". */
export function buildProductsByHandlesQuery(count: number): string {
  const numbers = Array.from({ length: count }, (_, index) => index);
  return `query productsByHandles(
  ${numbers.map((number) => `$h${number}: String!`).join(' ')}
  $country: CountryCode
  $language: LanguageCode!
  $includeInventory: Boolean = true
  $includeProductTags: Boolean = true
  $includeStoreAvailability: Boolean = false
  $metafieldsIdentifiers: [HasMetafieldsIdentifier!] = []
) @inContext(country: $country, language: $language) {
  ${numbers.map((number) => `p${number}: product(handle: $h${number}) { __typename ...Int_Product }`).join('\n  ')}
}
${documents.ProductFragmentDoc}`;
}

/** The shortest of them, from which the answer's type is made. */
export const productsByHandlesQuery = buildProductsByHandlesQuery(1);
