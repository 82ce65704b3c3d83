import { presentCheckout as presentSheet } from '@platform/checkoutSheet';
import type { CheckoutError, CheckoutEvents } from '@platform/checkoutSheet.types';
import { attempt } from '@/core/utilities/attempt';
import type { CorlaCart } from '@/records/shop/CorlaCart';

/** What a screen that presents the checkout wants to do itself; the app does the rest. */
export type CheckoutSheetOptions = {
  /** Called also when another checkout takes its place. */
  onCheckoutClose?: () => unknown;
  onCheckoutComplete?: (event: CheckoutEvents['completed']) => unknown;
  onCheckoutError?: (error: CheckoutError) => unknown;
  /** Called after the shopper has been told. */
  onHttpError?: (error: CheckoutError) => unknown;
};

export type Presenter = CheckoutSheetOptions & {
  /** The bag that is paid for, as it was when the checkout was opened. */
  cart?: CorlaCart;
};

/** Whoever presented the checkout last: its events are theirs, with the callbacks of that moment. */
let latest: { options: { readonly current: CheckoutSheetOptions }; cart?: CorlaCart } = {
  options: { current: {} },
};

export const getPresenter = (): Presenter => ({ ...latest.options.current, cart: latest.cart });

/** Shows the commerce platform's checkout over everything else, in place of the one that may be open. */
export async function presentCheckout(
  url: string,
  options: { readonly current: CheckoutSheetOptions } = { current: {} },
  cart?: CorlaCart,
): Promise<void> {
  void attempt(latest.options.current.onCheckoutClose);
  latest = { options, cart };
  if (cart) (await import('@/reports/analytics/analytics')).analytics.checkout.start(cart);
  await presentSheet(url);
}
