import { presentCheckout as presentSheet } from '@platform/checkoutSheet';
import type { CheckoutError, CheckoutEvents } from '@platform/checkoutSheet.types';
import type { CorlaCart } from '@/records/shop/CorlaCart';

/** What a screen that presents the checkout wants to do itself; the app does the rest. */
export type CheckoutSheetOptions = {
  /** The bag that is paid for. */
  cart?: CorlaCart;
  onCheckoutClose?: () => unknown;
  onCheckoutComplete?: (event: CheckoutEvents['completed']) => unknown;
  onCheckoutError?: (error: CheckoutError) => unknown;
  /** Called after the shopper has been told. */
  onHttpError?: (error: CheckoutError) => unknown;
};

/** Whoever presented the checkout last: its events are theirs, with the bag and callbacks of that moment. */
let presenter: { readonly current: CheckoutSheetOptions } = { current: {} };

export const getPresenter = (): CheckoutSheetOptions => presenter.current;

/** Shows the commerce platform's checkout over everything else. */
export async function presentCheckout(
  url: string,
  options: { readonly current: CheckoutSheetOptions } = { current: {} },
): Promise<void> {
  presenter = options;
  const { cart } = options.current;
  if (cart) (await import('@/reports/analytics/analytics')).analytics.checkout.start(cart);
  await presentSheet(url);
}
