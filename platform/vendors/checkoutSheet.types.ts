import type { CheckoutCompletedEvent } from '@shopify/checkout-sheet-kit';

export type CheckoutError = { code: string; message?: string; recoverable: boolean; statusCode?: number };

/** The events of the checkout, with their data. */
export type CheckoutEvents = {
  close: undefined;
  completed: CheckoutCompletedEvent;
  error: CheckoutError;
  /** The checkout has opened a link that leaves it, such as one to a bank's app. */
  link: string;
  /** The checkout has opened a link to a screen of this app. */
  appLink: string;
};
