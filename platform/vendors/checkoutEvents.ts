import type { CheckoutEvents } from './checkoutSheet.types';

type Listeners = { [E in keyof CheckoutEvents]: Set<(details: CheckoutEvents[E]) => void> };

const listeners: Listeners = {
  close: new Set(),
  completed: new Set(),
  error: new Set(),
  link: new Set(),
  appLink: new Set(),
};

export function emitCheckoutEvent<E extends keyof CheckoutEvents>(
  event: E,
  details: CheckoutEvents[E],
): void {
  for (const listener of listeners[event]) listener(details);
}

/** Calls the listener for each event. Returns the function that unsubscribes. */
export function onCheckoutEvent<E extends keyof CheckoutEvents>(
  event: E,
  listener: (details: CheckoutEvents[E]) => void,
): () => void {
  listeners[event].add(listener);
  return () => void listeners[event].delete(listener);
}

let isOpen = false;
let isPaid = false;

/** Returns whether a checkout is open: until it closes, fails for good, or is dismissed. */
export const isCheckoutOpen = (): boolean => isOpen;

/** Returns whether the open checkout only shows the confirmation of its order. */
export const isCheckoutPaid = (): boolean => isOpen && isPaid;

export const markCheckoutClosed = (): void => {
  isOpen = false;
};

/** Opens a checkout. It counts as open at once, though its code may have to load first. */
export async function openCheckout(present: () => Promise<void>): Promise<void> {
  isOpen = true;
  isPaid = false;
  try {
    await present();
  } catch (error) {
    markCheckoutClosed();
    throw error;
  }
}

onCheckoutEvent('close', markCheckoutClosed);
onCheckoutEvent('completed', () => {
  isPaid = true;
});
onCheckoutEvent('error', ({ recoverable }) => {
  if (!recoverable) markCheckoutClosed();
});
