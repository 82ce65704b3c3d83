// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

export type MenuQueryVariables = {
  handle: string;
  country?: string | null | undefined;
  language: string;
};

export type MenuQuery = { menu: { items: Array<{ title: string, url: string | null }> } | null };

export type Documents = {
  relatedCollectionsQuery: TypedDocument<MenuQuery, MenuQueryVariables>;
};
