import type { CheckoutError } from '@platform/vendors/checkoutSheet.types';
import { presentCheckout } from '@/navigation/checkout/presentCheckout';

type Outcome = { isPaid: boolean; error?: CheckoutError };

/** Shows a checkout, and tells how it ended once it has gone from the screen. A payment is kept as soon as it is known. */
export const showCheckout = (url: string, keepPayment: () => Promise<void>): Promise<Outcome> =>
  new Promise((resolve, reject) => {
    let kept: Promise<void> | undefined;
    const complete = () => {
      kept ??= keepPayment();
      return kept;
    };
    const end = async (error?: CheckoutError) => {
      await kept;
      resolve({ isPaid: kept !== undefined, error });
    };
    const current = {
      onCheckoutClose: () => end(),
      onCheckoutComplete: complete,
      async onCheckoutError(error: CheckoutError) {
        // The cart was paid for the last time that its checkout was open.
        if (error.code === 'cart_completed') await complete();
        // After a recoverable error the checkout goes on.
        if (!error.recoverable) await end(error);
      },
    };
    presentCheckout(url, { current }).catch(reject);
  });
