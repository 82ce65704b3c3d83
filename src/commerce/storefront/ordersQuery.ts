import { defineQuery } from '@/state/query/defineQuery';
import { fetchOrders } from './shop';

/** The shop's own list of the customer's orders, the newest first. */
export const shopifyOrdersQuery = defineQuery(() => ({
  key: ['shopify', 'orders'],
  fetch: fetchOrders,
}));
