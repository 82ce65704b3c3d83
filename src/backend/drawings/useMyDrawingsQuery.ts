import { useDispatch } from 'react-redux';
import { getNextCursor } from '@/backend/client/getNextCursor';
import { useCustomInfiniteQuery } from '@/state/query';
import { convertMyDrawingsResponse } from './convertResponses';
import { drawingDataSourcePromise } from './drawingDataSource';
import { keepCached } from './keepCached';
import { type MyDrawingsPage, mapMyDrawings } from './pages';
import { createStorePricing } from './storePrices';

/** The drawings that the customer has entered, the latest first. */
export function useMyDrawingsQuery({
  enabled,
  pageSize = 10,
}: {
  enabled?: boolean;
  pageSize?: number;
} = {}) {
  const dispatch = useDispatch();
  return useCustomInfiniteQuery<MyDrawingsPage, string | undefined>(
    ['vosk', 'drawings', 'my-drawings'],
    async ({ pageParam }) => {
      const source = await drawingDataSourcePromise;
      const page = await convertMyDrawingsResponse(await source.getMyDrawings(pageSize, pageParam));
      if (!page) return undefined;
      const drawings = page.drawingEntries.edges?.map(({ node }) => node?.drawing) ?? [];
      return mapMyDrawings(page, await createStorePricing(dispatch, drawings));
    },
    (last) => getNextCursor(last?.drawingEntries),
    undefined,
    { enabled, pageSizeKey: pageSize, placeholderData: keepCached },
  );
}
