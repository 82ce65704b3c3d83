import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { orderQuery, ordersQuery } from './orders.documents';

export const OrdersMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Orders extends Parent {
    /** Loads the orders, the newest first. */
    async getOrders(first: number, after?: string) {
      const variables = { first, after };
      const response = await this.authGraphQLPaginatedRequest(ordersQuery, variables);
      return { data: response?.orders, query: ordersQuery, variables };
    }

    /** Loads one order, by its id at the shop if that is known. */
    async getOrder(orderId?: string, shopifyId?: string) {
      if (!orderId && !shopifyId) throw new Error('No order ID provided!');
      const variables = shopifyId ? { shopifyId } : { id: orderId };
      const response = await this.authGraphQLRequest(orderQuery, variables);
      return { data: response?.order, query: orderQuery, variables };
    }
  };
