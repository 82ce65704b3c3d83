import { getNextCursor } from '@/backend/client/getNextCursor';
import { useCustomInfiniteQuery } from '@/state/query';
import { updateRecentBrands } from '@/state/session/attributes/recentBrands';
import { loyaltyDataSourcePromise } from './loyaltyDataSource';
import type { OrdersQuery } from './source/orders.generated';

type Orders = NonNullable<OrdersQuery['orders']>;

async function readPage(pageSize: number, cursor: string | undefined) {
  const answer = await (await loyaltyDataSourcePromise).getOrders(pageSize, cursor);
  const orders = answer.data?.edges?.flatMap(({ node }) => node ?? []);
  updateRecentBrands(orders);
  return answer.data ? { ...answer, data: answer.data } : undefined;
}

/** The customer's orders, online and in stores, the newest first. */
export const useVoskOrdersQuery = ({
  enabled,
  pageSize = 10,
}: {
  enabled?: boolean;
  pageSize?: number;
} = {}) =>
  useCustomInfiniteQuery<Orders, string | undefined>(
    ['vosk', 'orders'],
    ({ pageParam }) => readPage(pageSize, pageParam),
    getNextCursor,
    undefined,
    { enabled, pageSizeKey: pageSize },
  );
