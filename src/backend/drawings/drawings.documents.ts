import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import {
  drawingEntryFragment,
  drawingFragment,
  drawingReducedFragment,
  myDrawingEntryFragment,
} from '@/records/loyalty/drawingFragments';
import type { Documents } from './drawings.generated';

type DateBounds = { [B in 'maxEndAt' | 'maxStartAt' | 'minEndAt' | 'minStartAt']?: string };

/**
 * Builds the query for drawings that start and end between these dates. The dates are part of the query, since a
 * variable would need the back-end's own name of their type.
 */
export const createDrawingsQuery = (dateBounds: DateBounds = {}): Documents['drawingsQuery'] => {
  const dates = Object.entries(dateBounds).map(([name, date]) => `${name}: ${JSON.stringify(date)}`);
  return createDocument(
    `query drawings($first: Int, $after: String) {
  drawings(${['first: $first, after: $after, sortKey: MANUAL', ...dates].join(', ')}) {
    edges { cursor node { ...DrawingReduced } }
    pageInfo { ...PageInfo }
  }
}`,
    drawingReducedFragment,
    pageInfoFragment,
  );
};

export const drawingsQuery = createDrawingsQuery();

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
