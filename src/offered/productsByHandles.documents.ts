import { documents } from '@framework/commerce-integration/operations/operations';
import type { NumberedDocument } from '@/commerce/storefront/numberedDocuments';
import type { Documents } from './productsByHandles.generated';

/** Builds a query for several products. They are numbered: "p0" has the handle "h0". */
export function buildProductsByHandlesQuery(
  count: number,
): NumberedDocument<Documents['productsByHandlesQuery']> {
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

/** The query for one product. The response's type is generated from it. */
export const productsByHandlesQuery = buildProductsByHandlesQuery(1);
