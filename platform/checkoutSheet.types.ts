import type { CheckoutCompletedEvent } from '@shopify/checkout-sheet-kit';
import type { PropsWithChildren } from 'react';

export type CheckoutError = { code: string; message?: string; recoverable: boolean; statusCode?: number };

/** What the sheet tells, with what it says about it. */
export type CheckoutEvents = {
  close: undefined;
  completed: CheckoutCompletedEvent;
  error: CheckoutError;
};

export type CheckoutSheetProps = PropsWithChildren<{
  /** "web_default" keeps the colours of the checkout's own web page. */
  colorScheme: 'automatic' | 'light' | 'dark' | 'web_default';
}>;
