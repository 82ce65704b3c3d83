import { normalizePrice } from '@framework/storefront-api/prices';
import type {
  CommerceOrder,
  CommerceOrderItem,
} from '@offered/framework/commerce-integration/orders/CommerceOrder';
import { normalizeAddress } from '../addresses/normalizeAddress';
import type { OrderFragment, OrderItemFragment } from '../operations/responses.generated';

export const normalizeOrderItem = (item: OrderItemFragment): CommerceOrderItem => ({
  description: item.variant?.product.description,
  productId: item.variant?.product.id ?? '',
  quantity: item.quantity,
  slug: item.variant?.product.handle ?? '',
  title: item.title,
  totalPrice: normalizePrice(item.discountedTotalPrice),
  variantId: item.variant?.id,
});

export const normalizeOrder = (order: OrderFragment): CommerceOrder => ({
  createdAt: order.processedAt ? new Date(order.processedAt) : undefined,
  customerName: '',
  id: order.id,
  items: order.lineItems.edges.map(({ node }) => normalizeOrderItem(node)),
  orderToken: order.id,
  payments: [],
  paymentStatus: order.financialStatus ?? undefined,
  shippingAddress: order.shippingAddress ? normalizeAddress(order.shippingAddress) : undefined,
  status: order.fulfillmentStatus,
  taxTotal: normalizePrice(order.totalTaxV2),
  total: normalizePrice(order.totalPriceV2),
});

export const normalizeOrders = (edges: readonly { node: OrderFragment }[]): CommerceOrder[] =>
  edges.map(({ node }) => normalizeOrder(node));
