import { lateComponent } from '@platform/network/lateComponent';
import { useSyncExternalStore } from 'react';
import { noteDismissal, openCheckout } from './checkoutEvents';
import type { CheckoutSheetProps } from './checkoutSheet.types';
import { record } from './recorded';

export { isCheckoutOpen, onCheckoutEvent } from './checkoutEvents';

/** Shows the commerce platform's checkout over everything else. */

let presented: string | undefined;
let redraw = () => {};

function present(address?: string): void {
  presented = address;
  redraw();
}

const CheckoutDialog = lateComponent(() => import('./checkoutDialog'));

export async function presentCheckout(address: string): Promise<void> {
  record('checkoutSheet', 'presentCheckout', address);
  if (!address) return;
  await openCheckout(async () => {
    // Loaded first, so that it fails at once without a connection. Otherwise the checkout could open much later, over
    // another screen.
    await CheckoutDialog.prefetch();
    present(address);
  });
}

/** Closes the checkout for the shopper. No event tells of it. */
export async function dismissCheckout(): Promise<void> {
  record('checkoutSheet', 'dismissCheckout');
  noteDismissal();
  present();
}

function subscribe(listener: () => void) {
  redraw = listener;
  return () => {
    redraw = () => {};
  };
}

export function CheckoutSheetProvider({ children }: CheckoutSheetProps) {
  const address = useSyncExternalStore(subscribe, () => presented);
  return (
    <>
      {children}
      {address !== undefined && <CheckoutDialog address={address} key={address} onClose={() => present()} />}
    </>
  );
}
