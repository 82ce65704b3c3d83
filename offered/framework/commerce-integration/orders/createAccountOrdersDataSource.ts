import { pagination } from '@framework/storefront-api/pagination';
import { getCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { requireId, requirePart } from '../validation';
import { normalizeOrder, normalizeOrders } from './normalizeOrder';

/** Creates the functions that load the customer's orders. */
export function createAccountOrdersDataSource(store: CustomerStore) {
  const { sdk, sharedVariables } = store;
  return {
    /** Fails if the id belongs to a record other than an order. */
    async fetch({ id }: { id: string }) {
      const customerAccessToken = await getCustomerAccessToken(store);
      const variables = { id, ...sharedVariables, customerAccessToken };
      const { node } = await sdk.orderDetailsById(variables);
      const record = requirePart(node, 'validateOrderDetailsByIdQuery');
      return normalizeOrder(requireId(record.__typename === 'Order' ? record : undefined));
    },

    /** Loads the first page of the orders. */
    async fetchMany({ limit }: { limit?: number }) {
      const customerAccessToken = await getCustomerAccessToken(store);
      const { customer } = await sdk.customerOrderHistory({
        ...pagination({ limit }),
        ...sharedVariables,
        customerAccessToken,
      });
      return normalizeOrders(requirePart(customer?.orders.edges, 'validateCustomerOrderHistoryQuery'));
    },
  };
}
