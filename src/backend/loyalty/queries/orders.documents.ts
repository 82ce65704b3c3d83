import { pageInfoFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import { orderFragment, orderReducedFragment } from '@/records/loyalty/orders';
import type { Documents } from './orders.generated';

export const ordersQuery: Documents['ordersQuery'] = createDocument(
  `query orders($first: Int, $after: String) {
  orders(first: $first, after: $after, sortKey: ORDERED_AT, reverse: true) {
    pageInfo { ...PageInfo }
    edges { cursor node { ...VoskOrderReduced } }
  }
}`,
  orderReducedFragment,
  pageInfoFragment,
);

export const orderQuery: Documents['orderQuery'] = createDocument(
  `query order($id: ID, $shopifyId: ID) {
  order(id: $id, shopifyId: $shopifyId) { ...VoskOrder }
}`,
  orderFragment,
);
