import { presentCheckout as presentSheet } from '@platform/vendors/checkoutSheet';
import type { CheckoutError, CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { useEffect, useRef } from 'react';
import { attempt } from '@/core/utilities/attempt';
import type { CorlaCart } from '@/records/shop/CorlaCart';

/** Handlers of a screen that presents the checkout. They replace the app's default ones. */
type CheckoutSheetOptions = {
  /** Called when the checkout closes, and when another one replaces it. */
  onCheckoutClose?: () => unknown;
  onCheckoutComplete?: (event: CheckoutEvents['completed']) => unknown;
  onCheckoutError?: (error: CheckoutError) => unknown;
  /** Called after the failure was shown to the shopper. */
  onHttpError?: (error: CheckoutError) => unknown;
  /** Whether the checkout is that of a previous bag, opened from a notice. Its start isn't reported. */
  isPreviousBag?: boolean;
};

export type PresentedCheckout = CheckoutSheetOptions & {
  url: string;
  /** The bag to pay for, as it was when the checkout was opened. */
  cart?: CorlaCart;
};

/**
 * The options and the bag of the last presented checkout. Its events are handled with the screen's current callbacks.
 */
let latest: { options: { readonly current: CheckoutSheetOptions }; cart?: CorlaCart; url: string } = {
  options: { current: {} },
  url: '',
};

export const getPresentedCheckout = (): PresentedCheckout => ({
  ...latest.options.current,
  cart: latest.cart,
  url: latest.url,
});

/** Opens the commerce platform's checkout over the whole app. Replaces an open one. */
export async function presentCheckout(
  url: string,
  options: { readonly current: CheckoutSheetOptions } = { current: {} },
  cart?: CorlaCart,
): Promise<void> {
  void attempt(latest.options.current.onCheckoutClose);
  latest = { options, cart, url };
  await presentSheet(url);
  if (cart && !options.current.isPreviousBag)
    (await import('@/reports/analytics/analytics')).analytics.checkout.start(cart);
}

/** Returns `present`, which opens the checkout from a screen. Its events use the screen's latest options. */
export function useShopifyCheckout(options: CheckoutSheetOptions = {}) {
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  return { present: (url: string, cart?: CorlaCart) => presentCheckout(url, latest, cart) };
}
