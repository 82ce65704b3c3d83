import type { CheckoutError } from '@platform/vendors/checkoutSheet.types';
import { showToast } from '@/components/ui/showToast/showToast';
import type { Dispatch } from '@/core/store/actionTypes';
import { hasOwn } from '@/core/utilities/records';
import { dismissCartNotices, endCart, fetchCart, refillCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import type { Presenter } from './presentCheckout';

const { errors } = keys;

/** Ends the bag after its payment, so that nothing in it can be paid for twice. A link's checkout has no bag here. */
async function endPaidBag(dispatch: Dispatch, { cart }: Presenter): Promise<void> {
  await endCart(dispatch, cart?.id);
  dismissCartNotices(dispatch);
  await fetchCart(dispatch);
}

/** Copies the contents of an expired bag into a new one. An expired bag was never paid for. */
const refill = (dispatch: Dispatch, { cart }: Presenter) =>
  cart ? refillCart(dispatch, cart) : fetchCart(dispatch);

type Remedy = {
  text: string;
  title?: string;
  type?: 'success';
  run: (dispatch: Dispatch, presenter: Presenter, error: CheckoutError) => unknown;
};

const remedies: Record<string, Remedy> = {
  cart_expired: { text: errors.cartExpired, run: refill },
  cart_completed: { type: 'success', title: errors.orderPaid, text: errors.cartCompleted, run: endPaidBag },
  invalid_cart: { text: errors.invalidCart, run: fetchCart },
  http_error: {
    title: errors.networkError,
    text: errors.checkoutGeneric,
    run: (_dispatch, { onHttpError }, error) => onHttpError?.(error),
  },
};

/** Shows the shopper why the checkout has ended, and repairs the bag if possible. */
export async function handleCheckoutError(
  dispatch: Dispatch,
  error: CheckoutError,
  presenter: Presenter,
): Promise<void> {
  const remedy = hasOwn(remedies, error.code) ? remedies[error.code] : undefined;
  // A shopper who opens an expired bag doesn't want to pay: a notice explains where its contents are.
  if (!presenter.isPreviousBag || remedy?.run !== refill) {
    showToast({
      type: remedy?.type ?? 'error',
      text1: i18n.string(remedy?.title ?? errors.checkoutFailed),
      text2: remedy ? i18n.string(remedy.text) : error.message || i18n.string(errors.checkoutGeneric),
    });
  }
  await remedy?.run(dispatch, presenter, error);
}
