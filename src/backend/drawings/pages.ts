import type { InfiniteData } from '@tanstack/react-query';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { DrawingEntriesQuery, DrawingsQuery } from './drawings.generated';

/* The pages of the two lists. They contain the drawings at different depths. */

export type DrawingsPage = { drawings: NonNullable<DrawingsQuery['drawings']> };
export type MyDrawingsPage = { drawingEntries: NonNullable<DrawingEntriesQuery['drawingEntries']> };

/** Returns the drawings in the loaded pages of the customer's entries. */
export const listMyDrawings = (data: InfiniteData<MyDrawingsPage | null, unknown> | undefined) =>
  infiniteDataToData(data, (page) => page?.drawingEntries.edges?.map(({ node }) => node?.drawing)) ?? [];
