import { AccessScopeMap } from '@framework/storefront-api/accessScopes';
import type { Base } from '../base/Base';
import { orderFlags } from '../denormalizers/includeFlags';
import type { Constructor } from '../mixin';
import type { OrderFragment } from '../operations/responses.generated';
import { fullName } from '../records/fullName';
import type { LegacyOrder } from '../records/LegacyOrder';
import { order } from '../records/order';
import { ShopifyAPIError } from '../records/ShopifyAPIError';
import { requireToken } from './requireToken';

export const OrdersMixin = <T extends Constructor<Base>>(Parent: T) =>
  class Orders extends Parent {
    async fetchOrders(): Promise<LegacyOrder[]> {
      const token = await requireToken(this, 'No token when fetching orders');
      const [name, nodes] = await this._fetchAllOrders(token);
      return nodes.map((node) => order(node, name));
    }

    /** Loads one order per request, because full orders are costly for the storefront. */
    async _fetchAllOrders(
      customerAccessToken: string,
      after?: string,
    ): Promise<[customerName: string, nodes: OrderFragment[]]> {
      const expansions = this.expansions.orderList;
      const { customer } = await this.sdk.customerOrderHistory({
        customerAccessToken,
        first: 1,
        after,
        ...this.context,
        includeProductTags:
          this.extraAccessScopes.has(AccessScopeMap.ProductTags) && expansions.has('productTags'),
        includeLineItems: expansions.has('products'),
        includeProductMetadata: expansions.has('productMetadata'),
        includeVariantMetadata: expansions.has('variantMetadata'),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      });
      const name = fullName(customer?.firstName, customer?.lastName);
      const edges = customer?.orders.edges ?? [];
      const nodes = edges.map(({ node }) => node);
      if (!customer?.orders.pageInfo.hasNextPage) return [name, nodes];
      const [, nextOrders] = await this._fetchAllOrders(customerAccessToken, edges.at(-1)?.cursor);
      return [name, [...nodes, ...nextOrders]];
    }

    async fetchOrder(id: string): Promise<LegacyOrder> {
      await requireToken(this, 'No token when fetching order.');
      const { node } = await this.sdk.orderDetailsById({
        id,
        ...this.context,
        ...orderFlags(this.extraAccessScopes),
        metafieldsIdentifiers: this.metafieldsIdentifiers,
      });
      if (node?.__typename !== 'Order') throw new ShopifyAPIError('Unable to fetch order details');
      return order(node);
    }
  };
