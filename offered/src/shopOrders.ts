import { defineQuery } from '@/state/query/defineQuery';
import { openBagSource } from './openBagSource';

/** The customer's orders from the shop, the newest first. Once they are loaded, the Loyalty tab shows the latest. */
export const shopifyOrdersQuery = defineQuery(() => ({
  key: ['shopify', 'orders'],
  fetch: async () => (await openBagSource()).fetchOrders(),
}));
