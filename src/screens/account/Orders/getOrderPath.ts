import type { VoskOrderReduced } from '@/records/loyalty/records.generated';

/** Returns the path of an order's screen, which finds the order by the shop's ID if there is one. */
export const getOrderPath = ({ id, orderNumber, shopifyId }: VoskOrderReduced): string =>
  `/account/order/${id}?orderId=${id}&orderNumber=${encodeURIComponent(orderNumber ?? '')}&shopifyId=${shopifyId ?? ''}`;
