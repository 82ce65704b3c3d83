import { dismissCheckout, onCheckoutEvent } from '@platform/vendors/checkoutSheet';
import type { CheckoutError } from '@platform/vendors/checkoutSheet.types';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { getSession } from '@/core/session/session';
import { presentCheckout } from '@/navigation/checkout/presentCheckout';

type Options = {
  /** Gives why a checkout that was left open must not be paid any more. */
  findObstacle: () => Promise<string | undefined>;
  /** Called as soon as a payment is known. */
  keepPayment: () => Promise<void>;
};

type Outcome = { isPaid: boolean; error?: CheckoutError; obstacle?: string };

/** Links to the store's phone and mail. Any other leads to a bank's app, where the payment may go on. */
const isContact = (link: string): boolean => /^(mailto|sms|tel):/i.test(link);

/**
 * Shows a checkout, and tells how it ended once it has gone from the screen. It closes by itself if the shopper returns to
 * it and there is an obstacle by then, unless a payment may be under way.
 */
export const showCheckout = (url: string, { findObstacle, keepPayment }: Options): Promise<Outcome> =>
  new Promise((resolve, reject) => {
    let kept: Promise<void> | undefined;
    let mayClose = true;
    const session = getSession();
    const look = async () => {
      const obstacle = mayClose && !session.isOver && (await findObstacle());
      if (!obstacle || !mayClose) return;
      settle({ isPaid: false, obstacle });
      await dismissCheckout();
    };
    const stops = [
      watchResume(() => void look().catch(logError)),
      onCheckoutEvent('link', (link) => {
        mayClose &&= isContact(link);
      }),
    ];
    const settle = (outcome: Outcome) => {
      mayClose = false;
      for (const stop of stops) stop();
      resolve(outcome);
    };
    const complete = () => {
      mayClose = false;
      kept ??= keepPayment();
      return kept;
    };
    const end = async (error?: CheckoutError) => {
      await kept;
      settle({ isPaid: kept !== undefined, error });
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
    presentCheckout(url, { current }).catch((error) => {
      reject(error);
      settle({ isPaid: false });
    });
  });
