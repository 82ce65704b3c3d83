// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

import type * as Types from '@framework/storefront-api/schema.generated';

export type TagsQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  after?: string | null | undefined;
};

export type TagsQuery = { collection: { products: { edges: Array<{ node: { tags: Array<string> } }>, pageInfo: { endCursor: string | null, hasNextPage: boolean } } } | null };

export type RedirectsQueryVariables = {
  query: string;
};

export type RedirectsQuery = { urlRedirects: { nodes: Array<{ path: string, target: string }> } };

export type ShopQueryVariables = {
  country?: string | null | undefined;
  metafieldIdentifiers?: ReadonlyArray<Types.HasMetafieldsIdentifier> | null | undefined;
};

export type ShopQuery = { localization: { country: { isoCode: string, currency: { isoCode: string } } }, shop: { metafields: Array<{ createdAt: string, description: string | null, id: string, key: string, namespace: string, type: string, updatedAt: string, value: string } | null> } };

export type Documents = {
  getTagsQuery: TypedDocument<TagsQuery, TagsQueryVariables>;
  redirectsQuery: TypedDocument<RedirectsQuery, RedirectsQueryVariables>;
  shopQuery: TypedDocument<ShopQuery, ShopQueryVariables>;
};
