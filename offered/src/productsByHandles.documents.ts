import { productFragment } from '@framework/storefront-api/fragments';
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
  $metafieldsIdentifiers: [HasMetafieldsIdentifier!] = []
) @inContext(country: $country, language: $language) {
  ${numbers.map((number) => `p${number}: product(handle: $h${number}) { __typename ...Product }`).join('\n  ')}
}${productFragment}`;
}

/** The query for one product. The response's type is generated from it. */
export const productsByHandlesQuery = buildProductsByHandlesQuery(1);
