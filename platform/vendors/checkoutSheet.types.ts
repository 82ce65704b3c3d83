import type { CheckoutCompletedEvent } from '@shopify/checkout-sheet-kit';
import type { PropsWithChildren } from 'react';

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

export type CheckoutSheetProps = PropsWithChildren<{
  /** "web_default" keeps the colors of the checkout's own web page. */
  colorScheme: 'automatic' | 'light' | 'dark' | 'web_default';
}>;
