import type { CheckoutEvents } from './checkoutSheet.types';

type Listeners = { [E in keyof CheckoutEvents]: Set<(details: CheckoutEvents[E]) => void> };

const listeners: Listeners = { close: new Set(), completed: new Set(), error: new Set(), link: new Set() };

export function emitCheckoutEvent<E extends keyof CheckoutEvents>(
  event: E,
  details: CheckoutEvents[E],
): void {
  for (const listener of listeners[event]) listener(details);
}

/** Calls the listener for each event. Gives the function that stops it. */
export function onCheckoutEvent<E extends keyof CheckoutEvents>(
  event: E,
  listener: (details: CheckoutEvents[E]) => void,
): () => void {
  listeners[event].add(listener);
  return () => void listeners[event].delete(listener);
}
