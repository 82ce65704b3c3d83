import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CheckoutError, CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import { findAppCheckToken } from '@/commerce/appCheckAttribute';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { dismissCartNotices, endCart, fetchCart } from '@/customer/cart/cart';
import { pollForNewOrder } from '@/customer/cart/refreshAfterOrder';
import { getUrlPathAndQuery } from '@/navigation/deepLinks/linkParts';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { analytics } from '@/reports/analytics/analytics';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { store } from '@/state/store';
import { handleCheckoutError } from './handleCheckoutError';
import { getPresentedCheckout } from './presentCheckout';
import { showRateApp } from './showRateApp';

/* The app's default handlers of the checkout's events. The presenting screen's own handlers take precedence. */

/** If an error made the checkout load again, its event lacks the order's details. Takes them from the paid bag. */
function withBagDetails(
  { orderDetails }: CheckoutEvents['completed'],
  { id = '', items, promos, total }: CorlaCart,
): CheckoutEvents['completed'] {
  if (orderDetails.cart.lines.length) return { orderDetails };
  const toMoney = (price?: CurrencyValue) => ({
    amount: Number(price?.value ?? 0),
    currencyCode: price?.currencyCode,
  });
  const lines = items.map(({ data, product, quantity }) => ({
    price: toMoney(product?.price),
    productId: data.merchandise?.product.id,
    quantity,
    title: product?.title ?? '',
  }));
  const discounts = promos?.filter(({ isValid }) => isValid).map(({ code }) => ({ title: code }));
  const price = { discounts, total: toMoney(total) };
  const cart = { ...orderDetails.cart, lines, price };
  return { orderDetails: { ...orderDetails, id: orderDetails.id || id, cart } };
}

/** The payment in a checkout that a link has opened, until its bag is identified. */
let linkedPayment: { event: CheckoutEvents['completed']; url: string } | undefined;

/** Returns whether two URLs belong to the same checkout. Their parameters and domains may differ. */
const isSameCheckout = (first: string, second?: string): boolean =>
  second !== undefined && getUrlPathAndQuery(first).path === getUrlPathAndQuery(second).path;

/** Loads the bag. If it is gone because it was paid for in a link's checkout, reports the purchase. */
async function loadBag(): Promise<void> {
  const cart = await fetchCart();
  const payment = linkedPayment;
  if (!payment || !cart || cart.id) return;
  const { notices } = store.getState().cart;
  const paidNotice = notices.find(
    ({ bag, reason }) => reason === 'gone' && isSameCheckout(payment.url, bag?.webviewCheckoutUrl),
  );
  if (!paidNotice?.bag) return;
  linkedPayment = undefined;
  analytics.checkout.purchase({ checkoutEvent: withBagDetails(payment.event, paidNotice.bag) });
  dismissCartNotices(notices.filter((notice) => notice !== paidNotice));
}

export async function handleClose(): Promise<void> {
  const { onCheckoutClose } = getPresentedCheckout();
  if (onCheckoutClose) return void (await onCheckoutClose());
  invalidateQueries(['vosk', 'orders']).catch(logError);
  const { notices } = store.getState().cart;
  await loadBag();
  linkedPayment = undefined;
  // The bag may have been paid for even if the thank-you page was lost.
  if (store.getState().cart.notices.some((notice) => notice.reason === 'gone' && !notices.includes(notice))) {
    pollForNewOrder();
    void showRateApp('checkout');
  }
  refetchDiscounts().catch(logError);
}

export async function handleCompletion(event: CheckoutEvents['completed']): Promise<void> {
  const { cart, onCheckoutComplete, url } = getPresentedCheckout();
  if (onCheckoutComplete) return void (await onCheckoutComplete(event));
  if (cart) {
    analytics.checkout.purchase({ checkoutEvent: withBagDetails(event, cart) });
    // The bag has become an order, so nothing in it may be copied into another bag.
    endCart(cart.id).catch(logError);
  } else {
    linkedPayment = { event, url };
    loadBag().catch(logError);
  }
  pollForNewOrder();
  refetchDiscounts().catch(logError);
  void showRateApp('checkout');
}

export async function handleError(error: CheckoutError): Promise<void> {
  const checkout = getPresentedCheckout();
  const { cart, onCheckoutError } = checkout;
  logSentryError(error, 'checkout-error', {
    data: {
      cartId: cart?.id,
      cartItemCount: cart?.items.length,
      checkoutUrl: cart?.webviewCheckoutUrl,
      errorCode: error.code,
      // Only products that aren't for sale to everybody have this token.
      isEarlyAccess: cart?.items.some(({ data }) => findAppCheckToken(data?.attributes) !== undefined),
      isRecoverable: error.recoverable,
      statusCode: error.statusCode,
    },
  });
  await (onCheckoutError ? onCheckoutError(error) : handleCheckoutError(error, checkout));
}
