// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { PageInfo, VoskOrder, VoskOrderReduced } from '@/records/loyalty/records.generated';

export type OrderQueryVariables = {
  id?: string | null | undefined;
  shopifyId?: string | null | undefined;
};

export type OrderQuery = { order: VoskOrder | null };

export type OrdersQueryVariables = {
  first?: number | null | undefined;
  after?: string | null | undefined;
};

export type OrdersQuery = { orders: { pageInfo: PageInfo, edges: Array<{ cursor: string, node: VoskOrderReduced | null }> | null } | null };

export type Documents = {
  orderQuery: TypedDocument<OrderQuery, OrderQueryVariables>;
  ordersQuery: TypedDocument<OrdersQuery, OrdersQueryVariables>;
};
