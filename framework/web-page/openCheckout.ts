import { InSight } from '@framework/ui-kit/state/InSight';
import { isCheckoutOpen } from '@platform/vendors/checkoutSheet';
import { use, useEffect } from 'react';

/** The number of web pages on show at which the shopper pays. */
let pages = 0;

/** Whether the shopper is paying, in the checkout's sheet or on a web page. No link opens another checkout meanwhile. */
export const isPaying = (): boolean => pages > 0 || isCheckoutOpen();

/** Has a web page count as an open checkout while it is on show. */
export function useOpenCheckout(isThere = true): void {
  const isOnShow = use(InSight) && isThere;
  useEffect(() => {
    if (!isOnShow) return;
    pages += 1;
    return () => {
      pages -= 1;
    };
  }, [isOnShow]);
}
