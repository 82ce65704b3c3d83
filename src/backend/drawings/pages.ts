import type { InfiniteData } from '@tanstack/react-query';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { DrawingEntriesQuery, DrawingsQuery } from './drawings.generated';

/* Functions for the drawings in one page of a list. The two lists contain them at different depths. */

/** `enteredSize` is the size of the customer's entry, if the list is about entries; null if it isn't known. */
export type DrawingMapper = (drawing: DrawingReduced, enteredSize?: { id: string } | null) => DrawingReduced;

export type DrawingsPage = { drawings: NonNullable<DrawingsQuery['drawings']> };
export type MyDrawingsPage = { drawingEntries: NonNullable<DrawingEntriesQuery['drawingEntries']> };

export function mapDrawings({ drawings }: DrawingsPage, change: DrawingMapper): DrawingsPage {
  const edges = drawings.edges?.map(({ node, ...edge }) => ({ ...edge, node: node && change(node) }));
  return { drawings: { ...drawings, edges: edges ?? null } };
}

export function mapMyDrawings({ drawingEntries }: MyDrawingsPage, change: DrawingMapper): MyDrawingsPage {
  const edges = drawingEntries.edges?.map(({ node, ...edge }) => ({
    ...edge,
    node: node && { ...node, drawing: node.drawing && change(node.drawing, node.variant) },
  }));
  return { drawingEntries: { ...drawingEntries, edges: edges ?? null } };
}

/** Returns the drawings in the loaded pages of the customer's entries. */
export const listMyDrawings = (data: InfiniteData<MyDrawingsPage | null, unknown> | undefined) =>
  infiniteDataToData(data, (page) => page?.drawingEntries.edges?.map(({ node }) => node?.drawing)) ?? [];
