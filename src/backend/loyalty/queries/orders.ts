import { updateRecentBrands } from '@/reports/attributes/recentBrands';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';
import { requireData } from '../requireData';

/** The customer's orders, online and in stores, the newest first. The feed follows the brands of those read last. */
export const voskOrdersQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'orders'],
  async fetch(cursor?: string) {
    const answer = await requireData((await loyaltyDataSourcePromise).getOrders(pageSize, cursor));
    updateRecentBrands(answer.data.edges?.flatMap(({ node }) => node ?? []));
    return answer;
  },
  getNext: getNextCursor,
  pageSize,
}));

type Ids = { orderId?: string; shopifyId?: string };

/** By its id at the shop, if that is known. */
export const voskOrderQuery = defineQuery(({ orderId, shopifyId }: Ids) => ({
  key: ['vosk', 'orders', shopifyId || orderId || ''],
  fetch: async () =>
    shopifyId || orderId ? (await loyaltyDataSourcePromise).getOrder(orderId, shopifyId) : undefined,
}));
