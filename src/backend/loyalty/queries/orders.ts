import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { updateRecentBrands } from '@/reports/attributes/recentBrands';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { getNodes } from '@/state/query/infiniteDataToData';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { voskCustomerQuery } from '../customer/customer';
import { queryVosk, queryVoskList } from '../queryVosk';
import * as documents from './orders.documents';

type OrderKeyFields = { id: string; orderNumber: string | null; shopifyId: string | null };

/** Returns a key that identifies an order, which takes all three of its ids. */
export const getOrderKey = ({ id, orderNumber, shopifyId }: OrderKeyFields): string =>
  `${id}-${shopifyId}-${orderNumber}`;

/** The customer's orders, online and in stores, the newest first. Their brands are also sent to the feed. */
export const voskOrdersQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['vosk', 'orders'],
  async fetch(after?: string) {
    const variables = { first: pageSize, after };
    const response = await queryVoskList(documents.ordersQuery, variables, ({ orders }) => orders);
    updateRecentBrands(getNodes(response.data));
    return response;
  },
  getNext: getNextCursor,
  pageSize,
}));

/** The newest orders alone. Loading them sends the feed the brands that the member bought last. */
export const newestOrdersQuery = () => voskOrdersQuery(3);

/** Returns the newest order's id, undefined until the list has loaded, or null if it is empty. */
function getNewestId(): string | null | undefined {
  const list = voskOrdersQuery().read();
  return list && (list.pages[0]?.edges?.[0]?.node?.id ?? null);
}

/**
 * Refetches the orders with backoff until a new one appears, since the back-end receives a payment only after a while.
 */
export async function awaitNewOrder(): Promise<void> {
  const session = getSession();
  let newest = getNewestId();
  for (let wait = ONE_SECOND_IN_MS; wait < ONE_MINUTE_IN_MS; wait *= 2) {
    await delay(wait);
    if (session.isOver) return;
    await Promise.all([voskOrdersQuery().invalidate(), newestOrdersQuery().invalidate()]);
    // The new order is also in the points history, and brings the member points.
    void invalidateQueries(['vosk', 'activities'], voskCustomerQuery().queryKey);
    const before = newest;
    newest = getNewestId();
    if (before !== undefined && newest !== before) return;
  }
}

type Ids = { orderId?: string; shopifyId?: string };

/** One order, found by its id at the shop if that is known. */
export const voskOrderQuery = defineQuery(({ orderId, shopifyId }: Ids) => ({
  key: ['vosk', 'orders', shopifyId || orderId || ''],
  fetch: async () =>
    shopifyId || orderId
      ? queryVosk(documents.orderQuery, shopifyId ? { shopifyId } : { id: orderId }, ({ order }) => order)
      : undefined,
}));
