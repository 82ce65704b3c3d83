// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { BasicProductFragment, CategoryFragment, ProductFragment, ProductIndexFragment, VariantPageFragment } from '@framework/storefront-api/fragments.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type AllCategoriesQueryVariables = {
  after?: string | null | undefined;
  first?: number | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type AllCategoriesQuery = { collections: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: CategoryFragment }> } };

export type AvailabilityQueryVariables = {
  id0?: string | null | undefined;
  handle0?: string | null | undefined;
  country?: string | null | undefined;
};

export type AvailabilityQuery = { p0: { availableForSale: boolean } | null };

export type CategoryQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CategoryQuery = { collection: (
    { __typename: 'Collection' }
    & CategoryFragment
  ) | null };

export type ProductIndexQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  filters?: ReadonlyArray<Types.ProductFilter> | null | undefined;
  sortKey?: Types.ProductCollectionSortKeys | null | undefined;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type ProductIndexQuery = { collection: ProductIndexFragment | null };

export type ProductQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type ProductQuery = { product: (
    { __typename: 'Product' }
    & ProductFragment
  ) | null };

export type ProductVariantsQueryVariables = {
  id: string;
  after?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type ProductVariantsQuery = { product: { variants: VariantPageFragment } | null };

export type ProductsByIdsQueryVariables = {
  ids: ReadonlyArray<string>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type ProductsByIdsQuery = { nodes: Array<
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'Page' }
    | (
      { __typename: 'Product' }
      & BasicProductFragment
    )
    | { __typename: 'ProductVariant' }
   | null> };

export type ProductsQueryVariables = {
  sortKey?: Types.ProductSortKeys | null | undefined;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type ProductsQuery = { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: BasicProductFragment }> } };

export type SearchQueryVariables = {
  query?: string | null | undefined;
  sortKey?: Types.ProductSortKeys | null | undefined;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type SearchQuery = { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: ProductFragment }> } };

export type Documents = {
  allCategoriesQuery: TypedDocument<AllCategoriesQuery, AllCategoriesQueryVariables>;
  availabilityQuery: TypedDocument<AvailabilityQuery, AvailabilityQueryVariables>;
  categoryQuery: TypedDocument<CategoryQuery, CategoryQueryVariables>;
  productIndexQuery: TypedDocument<ProductIndexQuery, ProductIndexQueryVariables>;
  productQuery: TypedDocument<ProductQuery, ProductQueryVariables>;
  productVariantsQuery: TypedDocument<ProductVariantsQuery, ProductVariantsQueryVariables>;
  productsByIdsQuery: TypedDocument<ProductsByIdsQuery, ProductsByIdsQueryVariables>;
  productsQuery: TypedDocument<ProductsQuery, ProductsQueryVariables>;
  searchQuery: TypedDocument<SearchQuery, SearchQueryVariables>;
};
