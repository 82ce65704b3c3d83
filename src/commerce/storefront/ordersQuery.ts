import { defineQuery } from '@/state/query/defineQuery';
import { fetchOrders } from './shop';

/** The customer's orders from the shop, the newest first. */
export const shopifyOrdersQuery = defineQuery(() => ({
  key: ['shopify', 'orders'],
  fetch: fetchOrders,
}));
