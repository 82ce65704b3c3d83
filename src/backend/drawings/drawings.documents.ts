import {
  drawingEntryFragment,
  drawingFragment,
  drawingReducedFragment,
  myDrawingEntryFragment,
  pageInfoFragment,
  storeFragment,
} from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';
import type { Documents } from './drawings.generated';

export const drawingsQuery: Documents['drawingsQuery'] = createDocument(
  `query drawings(
  $first: Int
  $after: String
  $minStartAt: DateTime
  $maxStartAt: DateTime
  $minEndAt: DateTime
  $maxEndAt: DateTime
) {
  drawings(
    first: $first
    after: $after
    sortKey: MANUAL
    minStartAt: $minStartAt
    maxStartAt: $maxStartAt
    minEndAt: $minEndAt
    maxEndAt: $maxEndAt
  ) {
    edges { cursor node { ...DrawingReduced } }
    pageInfo { ...PageInfo }
  }
}`,
  drawingReducedFragment,
  pageInfoFragment,
);

/** The customer's entries, newest first. */
export const drawingEntriesQuery: Documents['drawingEntriesQuery'] = createDocument(
  `query drawingEntries($first: Int, $after: String) {
  drawingEntries(first: $first, after: $after, sortKey: CREATED_AT, reverse: true) {
    edges { cursor node { ...MyDrawingEntry } }
    pageInfo { ...PageInfo }
  }
}`,
  myDrawingEntryFragment,
  pageInfoFragment,
);

export const drawingQuery: Documents['drawingQuery'] = createDocument(
  `query drawing($id: ID!) {
  drawing(id: $id) { ...Drawing }
}`,
  drawingFragment,
);

export const storesQuery: Documents['storesQuery'] = createDocument(
  `query stores {
  stores(sortKey: MANUAL) { nodes { ...Store } }
}`,
  storeFragment,
);

export const drawingEntryInStoreCreateMutation: Documents['drawingEntryInStoreCreateMutation'] =
  createDocument(
    `mutation drawingEntryInStoreCreate($drawingId: ID!, $storeId: ID!, $variantId: ID!, $token: String!) {
  drawingEntryInStoreCreate(
    input: { drawingId: $drawingId, storeId: $storeId, variantId: $variantId, token: $token }
  ) {
    drawingEntry { ...DrawingEntry }
  }
}`,
    drawingEntryFragment,
  );
