import { dismissCheckout, onCheckoutEvent } from '@platform/vendors/checkoutSheet';
import type { CheckoutError } from '@platform/vendors/checkoutSheet.types';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { getSession } from '@/core/session/session';
import { presentCheckout } from '@/navigation/checkout/presentCheckout';

type Options = {
  /** Returns why an open checkout must not be paid any more. */
  findCloseReason: () => Promise<string | undefined>;
  /** Called as soon as a payment is known. */
  storePayment: () => Promise<void>;
};

type Outcome = { isPaid: boolean; error?: CheckoutError; closeReason?: string };

/** Links to the store's phone or e-mail. Any other link opens a bank's app, where the payment may continue. */
const isContact = (link: string): boolean => /^(mailto|sms|tel):/i.test(link);

/**
 * Shows a checkout, and resolves with its outcome once it has closed. If there is a reason to close it when the shopper
 * returns to the app, it closes automatically, unless a payment may be in progress.
 */
export const showCheckout = (url: string, { findCloseReason, storePayment }: Options): Promise<Outcome> =>
  new Promise((resolve, reject) => {
    let payment: Promise<void> | undefined;
    let canAutoClose = true;
    const session = getSession();
    const closeIfNeeded = async () => {
      const closeReason = canAutoClose && !session.isOver && (await findCloseReason());
      if (!closeReason || !canAutoClose) return;
      settle({ isPaid: false, closeReason });
      await dismissCheckout();
    };
    const subscriptions = [
      watchResume(() => void closeIfNeeded().catch(logError)),
      onCheckoutEvent('link', (link) => {
        canAutoClose &&= isContact(link);
      }),
    ];
    const settle = (outcome: Outcome) => {
      canAutoClose = false;
      for (const unsubscribe of subscriptions) unsubscribe();
      resolve(outcome);
    };
    const complete = () => {
      canAutoClose = false;
      payment ??= storePayment();
      return payment;
    };
    const end = async (error?: CheckoutError) => {
      await payment;
      settle({ isPaid: payment !== undefined, error });
    };
    const handlers = {
      onCheckoutClose: () => end(),
      onCheckoutComplete: complete,
      async onCheckoutError(error: CheckoutError) {
        // The cart was already paid for when its checkout was last open.
        if (error.code === 'cart_completed') await complete();
        // After a recoverable error, the checkout continues.
        if (!error.recoverable) await end(error);
      },
    };
    presentCheckout(url, { current: handlers }).catch((error) => {
      reject(error);
      settle({ isPaid: false });
    });
  });
