/*
 * Turns the events of the checkout sheet into one promise per checkout. The returned function
 * stores its resolver in a ref, and a close or an error resolves it with whether a completion came
 * before.
 */
import type { CheckoutError } from '@platform/checkoutSheet.types';
import { useRef } from 'react';
import { useShopifyCheckout } from '@/navigation/checkout/useShopifyCheckout';

type Outcome = { isCompleted: boolean; error?: CheckoutError };

type Checkout = { isCompleted: boolean; end: (outcome: Outcome) => void };

/** Shows a checkout, and tells how it ended once it has gone from the screen. */
export function useEntryCheckout(onCompleted: () => Promise<void>) {
  const checkout = useRef<Checkout>(undefined);
  const end = (error?: CheckoutError) => {
    const { current } = checkout;
    // Cleared first, so that a close after an error finds nothing left to end.
    checkout.current = undefined;
    current?.end({ isCompleted: current.isCompleted, error });
  };
  const complete = async () => {
    const { current } = checkout;
    if (!current || current.isCompleted) return;
    // Set before the wait, so that a second completion event returns above and `onCompleted` runs
    // once per checkout.
    current.isCompleted = true;
    await onCompleted();
  };
  const { present } = useShopifyCheckout({
    onCheckoutComplete: complete,
    onCheckoutClose: () => end(),
    async onCheckoutError(error) {
      // It was, the last time it was open.
      if (error.code === 'cart_completed') await complete();
      end(error);
    },
  });
  return (url: string) =>
    new Promise<Outcome>((resolve, reject) => {
      checkout.current = { isCompleted: false, end: resolve };
      present(url).catch(reject);
    });
}
