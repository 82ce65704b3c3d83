import {
  basicProductFragment,
  categoryFragment,
  productFragment,
  productIndexFragment,
  variantPageFragment,
} from '@framework/storefront-api/fragments';
import type { NumberedDocument } from './numberedDocuments';
import type { Documents } from './products.generated';

const shared =
  '$country: CountryCode $language: LanguageCode $metafieldsIdentifiers: [HasMetafieldsIdentifier!]!';
const context = '@inContext(country: $country, language: $language)';

const page = '$after: String $before: String $first: Int $last: Int $reverse: Boolean';
const pageArguments =
  'after: $after, before: $before, first: $first, last: $last, reverse: $reverse, sortKey: $sortKey';

export const productQuery: Documents['productQuery'] = `query product($id: ID $handle: String ${shared}) ${context} {
  product(id: $id, handle: $handle) { __typename ...Product }
}${productFragment}`;

/** The next page of a product's variants. */
export const productVariantsQuery: Documents['productVariantsQuery'] = `query productVariants($id: ID! $after: String ${shared}) ${context} {
  product(id: $id) { variants(first: 250, after: $after) { ...VariantPage } }
}${variantPageFragment}`;

export const productsByIdsQuery: Documents['productsByIdsQuery'] = `query productsByIds($ids: [ID!]! ${shared}) ${context} {
  nodes(ids: $ids) { __typename ...BasicProduct }
}${basicProductFragment}`;

/** A page of a collection. */
export const productIndexQuery: Documents['productIndexQuery'] = `query productIndex(
  $id: ID $handle: String $filters: [ProductFilter!] $sortKey: ProductCollectionSortKeys ${page} ${shared}
) ${context} {
  collection(id: $id, handle: $handle) { ...ProductIndex }
}${productIndexFragment}`;

/** A page of all products in the shop. */
export const productsQuery: Documents['productsQuery'] = `query products($sortKey: ProductSortKeys ${page} ${shared}) ${context} {
  products(${pageArguments}) {
    pageInfo { hasNextPage hasPreviousPage }
    edges { cursor node { ...BasicProduct } }
  }
}${basicProductFragment}`;

/** A page of the products that match a search term. */
export const searchQuery: Documents['searchQuery'] = `query search($query: String $sortKey: ProductSortKeys ${page} ${shared}) ${context} {
  products(${pageArguments}, query: $query) {
    pageInfo { hasNextPage hasPreviousPage }
    edges { cursor node { ...Product } }
  }
}${productFragment}`;

export const categoryQuery: Documents['categoryQuery'] = `query category($id: ID $handle: String ${shared}) ${context} {
  collection(id: $id, handle: $handle) { __typename ...Category }
}${categoryFragment}`;

export const allCategoriesQuery: Documents['allCategoriesQuery'] = `query allCategories($after: String $first: Int ${shared}) ${context} {
  collections(after: $after, first: $first) {
    pageInfo { hasNextPage }
    edges { cursor node { ...Category } }
  }
}${categoryFragment}`;

/**
 * Builds a query for the availability of several products. They are numbered: "p0" has the id "id0" or the handle
 * "handle0".
 */
export function buildAvailabilityQuery(count: number): NumberedDocument<Documents['availabilityQuery']> {
  const numbers = Array.from({ length: count }, (_, index) => index);
  return `query availability(
  ${numbers.map((number) => `$id${number}: ID $handle${number}: String`).join(' ')}
  $country: CountryCode
) @inContext(country: $country) {
  ${numbers.map((number) => `p${number}: product(id: $id${number}, handle: $handle${number}) { availableForSale }`).join('\n  ')}
}`;
}

/** The query for one product. The response's type is generated from it. */
export const availabilityQuery = buildAvailabilityQuery(1);
