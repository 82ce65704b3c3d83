import type { CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { sendAnalyticsEvent, sendMarketingEvent } from './events';
import { cartToItemsArray, describeBag, toNumber } from './items';

const PURCHASE = { eventType: 'purchase', affiliation: 'Shopify' };

function reportCartPurchase(cart: CorlaCart): void {
  const value = toNumber(cart.total);
  sendAnalyticsEvent({
    ...PURCHASE,
    coupon: cart.promos?.find(({ isValid }) => isValid)?.code,
    currency: cart.total?.currencyCode,
    items: cartToItemsArray(cart),
    // The bag doesn't contain the shipping costs.
    shipping: 0,
    tax: toNumber(cart.taxTotal),
    transaction_id: cart.id,
    value,
  });
  sendMarketingEvent('Order Placed', describeBag(cart), value);
}

/**
 * Reports an order from the web checkout to analytics only, since the shop itself reports it to the marketing service.
 */
function reportOrder({ orderDetails: { cart, id } }: CheckoutEvents['completed']): void {
  const { discounts, shipping, taxes, total } = cart.price;
  sendAnalyticsEvent({
    ...PURCHASE,
    coupon: discounts?.[0]?.title,
    currency: total?.currencyCode,
    items: cart.lines.map(({ price, productId, quantity, title }) => ({
      item_id: productId ?? '',
      item_name: title,
      quantity,
      price: price.amount ?? 0,
    })),
    shipping: shipping?.amount,
    tax: taxes?.amount,
    transaction_id: id,
    value: total?.amount,
  });
}

type Purchase = { cart?: CorlaCart; checkoutEvent?: CheckoutEvents['completed'] };

/** The purchases that this run has reported. The page after a purchase may load twice. */
const reportedIds = new Set<string>();

/** Reports each purchase once. If both the cart and the checkout's event are given, the cart is used. */
export function trackPurchase({ cart, checkoutEvent }: Purchase): void {
  const id = cart?.id ?? checkoutEvent?.orderDetails.id;
  if (!id || reportedIds.has(id)) return;
  reportedIds.add(id);
  if (cart) reportCartPurchase(cart);
  else if (checkoutEvent) reportOrder(checkoutEvent);
}
