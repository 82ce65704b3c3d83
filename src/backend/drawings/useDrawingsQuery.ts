import { useDispatch } from 'react-redux';
import { getNextCursor } from '@/backend/client/getNextCursor';
import type { DRAWING_AVAILABILITY } from '@/core/enums/drawings';
import { useCustomInfiniteQuery } from '@/state/query';
import { convertDrawingsResponse } from './convertResponses';
import { drawingDataSourcePromise } from './drawingDataSource';
import { keepCached } from './keepCached';
import { type DrawingsPage, mapDrawings } from './pages';
import { createStorePricing } from './storePrices';

type Options = { drawingType: DRAWING_AVAILABILITY; enabled?: boolean; pageSize?: number };

/** The drawings that run, are to come, or have ended lately. */
export function useDrawingsQuery({ drawingType, enabled, pageSize = 10 }: Options) {
  const dispatch = useDispatch();
  return useCustomInfiniteQuery<DrawingsPage, string | undefined>(
    ['vosk', 'drawings', drawingType],
    async ({ pageParam }) => {
      const source = await drawingDataSourcePromise;
      const page = await convertDrawingsResponse(await source.getDrawings(drawingType, pageSize, pageParam));
      if (!page) return undefined;
      const drawings = page.drawings.edges?.map(({ node }) => node) ?? [];
      return mapDrawings(page, await createStorePricing(dispatch, drawings));
    },
    (last) => getNextCursor(last?.drawings),
    undefined,
    { enabled, pageSizeKey: pageSize, placeholderData: keepCached },
  );
}
