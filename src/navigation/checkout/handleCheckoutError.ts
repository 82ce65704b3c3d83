import type { CheckoutError } from '@platform/vendors/checkoutSheet.types';
import { showToast } from '@/components/ui/showToast/showToast';
import { hasOwn } from '@/core/utilities/records';
import { dismissCartNotices, endCart, fetchCart, refillCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import type { PresentedCheckout } from './presentCheckout';

const { errors } = keys;

/** Ends the paid bag, so that it can't be paid for twice. A checkout that a link has opened has no `cart`. */
async function endPaidBag({ cart }: PresentedCheckout): Promise<void> {
  await endCart(cart?.id);
  dismissCartNotices();
  await fetchCart();
}

/** Copies the contents of an expired bag into a new one. Expired bags were never paid for. */
const refill = ({ cart }: PresentedCheckout) => (cart ? refillCart(cart) : fetchCart());

type ErrorHandling = {
  text: string;
  title?: string;
  type?: 'success';
  run: (checkout: PresentedCheckout, error: CheckoutError) => unknown;
};

const errorHandling: Record<string, ErrorHandling> = {
  cart_expired: { text: errors.cartExpired, run: refill },
  cart_completed: { type: 'success', title: errors.orderPaid, text: errors.cartCompleted, run: endPaidBag },
  invalid_cart: { text: errors.invalidCart, run: fetchCart },
  http_error: {
    title: errors.networkError,
    text: errors.checkoutGeneric,
    run: ({ onHttpError }, error) => onHttpError?.(error),
  },
};

/** Shows the checkout's error to the shopper, and repairs the bag if possible. */
export async function handleCheckoutError(error: CheckoutError, checkout: PresentedCheckout): Promise<void> {
  const handling = hasOwn(errorHandling, error.code) ? errorHandling[error.code] : undefined;
  // If a previous bag has expired, a notice already explains where its contents are.
  if (!checkout.isPreviousBag || handling?.run !== refill) {
    showToast({
      type: handling?.type ?? 'error',
      text1: i18n.string(handling?.title ?? errors.checkoutFailed),
      text2: handling ? i18n.string(handling.text) : error.message || i18n.string(errors.checkoutGeneric),
    });
  }
  await handling?.run(checkout, error);
}
