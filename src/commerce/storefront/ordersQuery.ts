import { defineQuery } from '@/state/query/defineQuery';
import { commerceDataSourcePromise } from './dataSources';

/** The shop's own list of the customer's orders, the newest first. */
export const shopifyOrdersQuery = defineQuery(() => ({
  key: ['shopify', 'orders'],
  fetch: async () => (await commerceDataSourcePromise).fetchOrders(),
}));
