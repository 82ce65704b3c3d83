import { openInOtherApp } from '@platform/device/openInOtherApp';
import type {
  CheckoutCompletedEvent,
  CheckoutException,
  ShopifyCheckoutSheet,
} from '@shopify/checkout-sheet-kit';
import { type PropsWithChildren, useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { emitCheckoutEvent, markCheckoutClosed, openCheckout } from './checkoutEvents';

export { isCheckoutOpen, onCheckoutEvent } from './checkoutEvents';

let sheetPromise: Promise<ShopifyCheckoutSheet> | undefined;

/**
 * Opens a link in the app that it belongs to. Links of this app are reported instead, since Android would deliver them
 * as links from outside.
 */
async function openLink(link: string): Promise<void> {
  const appLink = await openInOtherApp(link);
  if (appLink) emitCheckoutEvent('appLink', appLink);
}

async function loadSheet(): Promise<ShopifyCheckoutSheet> {
  const sdk = await import('@shopify/checkout-sheet-kit');
  // Keeps the colors of the checkout's own web page.
  const sheet = new sdk.ShopifyCheckoutSheet({ colorScheme: sdk.ColorScheme.web });
  sheet.addEventListener('close', () => emitCheckoutEvent('close', undefined));
  sheet.addEventListener('completed', (event: CheckoutCompletedEvent) =>
    emitCheckoutEvent('completed', event),
  );
  sheet.addEventListener('error', (error: CheckoutException) => emitCheckoutEvent('error', error));
  // Emitted by the package's patch for links to a bank's app, a phone number or an e-mail address.
  DeviceEventEmitter.addListener('checkoutLink', (link: string) => {
    emitCheckoutEvent('link', link);
    openLink(link).catch(() => undefined);
  });
  return sheet;
}

export async function presentCheckout(url: string): Promise<void> {
  if (!url) return;
  await openCheckout(async () => {
    sheetPromise ??= loadSheet();
    const sheet = await sheetPromise;
    // Closes an open sheet first, since a second one would cover it.
    sheet.dismiss();
    sheet.present(url);
  });
}

export async function dismissCheckout(): Promise<void> {
  markCheckoutClosed();
  (await sheetPromise)?.dismiss();
}

export function CheckoutSheetProvider({ children }: PropsWithChildren) {
  // When Android destroys the app's window, the checkout closes without an event, while the JavaScript may keep
  // running.
  useEffect(() => markCheckoutClosed, []);
  return children;
}
