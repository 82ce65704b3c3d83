import { lazyComponent } from '@platform/network/lazyComponent';
import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { markCheckoutClosed, openCheckout } from './checkoutEvents';
import { recordCall } from './recordedCalls';

export { isCheckoutOpen, onCheckoutEvent } from './checkoutEvents';

/* Shows the commerce platform's checkout over everything else. */

let presented: string | undefined;
let update = () => {};

function present(url?: string): void {
  presented = url;
  update();
}

const CheckoutDialog = lazyComponent(() => import('./checkoutDialog'));

export async function presentCheckout(url: string): Promise<void> {
  recordCall('checkoutSheet', 'presentCheckout', url);
  if (!url) return;
  await openCheckout(async () => {
    // Loaded first, so that it fails at once without a connection. Otherwise the checkout could open much later, over
    // another screen.
    await CheckoutDialog.prefetch();
    present(url);
  });
}

/** Closes the checkout on the app's initiative. This emits no event. */
export async function dismissCheckout(): Promise<void> {
  recordCall('checkoutSheet', 'dismissCheckout');
  markCheckoutClosed();
  present();
}

function subscribe(listener: () => void) {
  update = listener;
  return () => {
    update = () => {};
  };
}

export function CheckoutSheetProvider({ children }: PropsWithChildren) {
  const url = useSyncExternalStore(subscribe, () => presented);
  return (
    <>
      {children}
      {url !== undefined && <CheckoutDialog url={url} key={url} onClose={() => present()} />}
    </>
  );
}
