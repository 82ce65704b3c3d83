// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { Drawing, DrawingEntry, DrawingReduced, MyDrawingEntry, PageInfo } from '@/records/loyalty/records.generated';

export type DrawingEntriesQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
};

export type DrawingEntriesQuery = { drawingEntries: { edges: Array<{ cursor: string, node: MyDrawingEntry | null }> | null, pageInfo: PageInfo } | null };

export type DrawingEntryInStoreCreateMutationVariables = {
  drawingId: string;
  storeId: string;
  variantId: string;
  token: string;
};

export type DrawingEntryInStoreCreateMutation = { drawingEntryInStoreCreate: { drawingEntry: DrawingEntry | null } | null };

export type DrawingQueryVariables = {
  id: string;
};

export type DrawingQuery = { drawing: Drawing | null };

export type DrawingsQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
};

export type DrawingsQuery = { drawings: { edges: Array<{ cursor: string, node: DrawingReduced | null }> | null, pageInfo: PageInfo } | null };

export type Documents = {
  drawingEntriesQuery: TypedDocument<DrawingEntriesQuery, DrawingEntriesQueryVariables>;
  drawingEntryInStoreCreateMutation: TypedDocument<DrawingEntryInStoreCreateMutation, DrawingEntryInStoreCreateMutationVariables>;
  drawingQuery: TypedDocument<DrawingQuery, DrawingQueryVariables>;
  drawingsQuery: TypedDocument<DrawingsQuery, DrawingsQueryVariables>;
};
