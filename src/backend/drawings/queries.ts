import type { DRAWING_AVAILABILITY } from '@/core/enums/drawings';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { convertDrawingsResponse, convertMyDrawingsResponse } from './convertResponses';
import { drawingDataSourcePromise } from './drawingDataSource';
import { keepCached } from './keepCached';
import { mapDrawings, mapMyDrawings } from './pages';
import { readDrawing } from './readDrawing';
import { createStorePricing } from './storePrices';

type Options = { drawingType: DRAWING_AVAILABILITY; pageSize?: number };

/** The drawings that run, are to come, or have ended lately. */
export const drawingsQuery = definePagedQuery(({ drawingType, pageSize = 10 }: Options) => ({
  key: ['vosk', 'drawings', drawingType],
  async fetch(cursor?: string) {
    const source = await drawingDataSourcePromise;
    const page = await convertDrawingsResponse(await source.getDrawings(drawingType, pageSize, cursor));
    if (!page) return undefined;
    const drawings = page.drawings.edges?.map(({ node }) => node) ?? [];
    return mapDrawings(page, await createStorePricing(drawings));
  },
  getNext: (last) => getNextCursor(last?.drawings),
  pageSize,
  placeholderData: keepCached,
}));

/** The drawings that the customer has entered, the latest first. */
export const myDrawingsQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'drawings', 'my-drawings'],
  async fetch(cursor?: string) {
    const source = await drawingDataSourcePromise;
    const page = await convertMyDrawingsResponse(await source.getMyDrawings(pageSize, cursor));
    if (!page) return undefined;
    const drawings = page.drawingEntries.edges?.map(({ node }) => node?.drawing) ?? [];
    return mapMyDrawings(page, await createStorePricing(drawings));
  },
  getNext: (last) => getNextCursor(last?.drawingEntries),
  pageSize,
  placeholderData: keepCached,
}));

export const drawingQuery = defineQuery((drawingId: string | undefined) => ({
  key: ['vosk', 'drawings', drawingId],
  fetch: async () => (drawingId ? readDrawing(drawingId) : undefined),
}));
