import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CheckoutError, CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import type { Dispatch } from '@/core/store/actionTypes';
import { endCart, fetchCart } from '@/customer/cart/cart';
import { followNewOrder } from '@/customer/cart/refreshAfterOrder';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { analytics } from '@/reports/analytics/analytics';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { handleCheckoutError } from './handleCheckoutError';
import { getPresenter } from './presentCheckout';
import { showRateApp } from './showRateApp';

/** The app's own handlers for the checkout's events. They step back where the presenting screen has a handler. */

export async function followClose(dispatch: Dispatch): Promise<void> {
  const { onCheckoutClose } = getPresenter();
  if (onCheckoutClose) return void (await onCheckoutClose());
  invalidateQueries(['vosk', 'orders']).catch(logError);
  const cart = await fetchCart(dispatch);
  // The bag may have been paid for, though the thank-you page was lost.
  if (cart?.notices?.some(({ reason }) => reason === 'gone')) followNewOrder();
  // Without an answer nobody knows whether anything was bought.
  if (cart && !cart.items.length) void showRateApp('checkout');
  refetchDiscounts().catch(logError);
}

/** A checkout that had to recover tells nothing of the order but that there is one, so the paid bag says the rest. */
function complete(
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

export async function followCompletion(
  dispatch: Dispatch,
  event: CheckoutEvents['completed'],
): Promise<void> {
  const { cart, onCheckoutComplete } = getPresenter();
  if (onCheckoutComplete) return void (await onCheckoutComplete(event));
  if (cart) {
    analytics.checkout.purchase({ checkoutEvent: complete(event, cart) });
    // The bag has become an order, so nothing in it may be copied into another bag.
    endCart(dispatch, cart.id).catch(logError);
  }
  followNewOrder();
  refetchDiscounts().catch(logError);
  void showRateApp('checkout');
}

export async function followError(dispatch: Dispatch, error: CheckoutError): Promise<void> {
  const options = getPresenter();
  const { cart, onCheckoutError } = options;
  logSentryError(error, 'checkout-error', {
    data: {
      cartId: cart?.id,
      cartItemCount: cart?.items.length,
      checkoutUrl: cart?.webviewCheckoutUrl,
      errorCode: error.code,
      isEarlyAccess: cart?.items.some(({ data }) =>
        data?.attributes?.some(({ key }) => key === ENTRY_CHECKOUT_TOKEN_KEY),
      ),
      isRecoverable: error.recoverable,
      statusCode: error.statusCode,
    },
  });
  await (onCheckoutError ? onCheckoutError(error) : handleCheckoutError(dispatch, error, options));
}
