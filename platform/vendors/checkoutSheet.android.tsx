import { openOutside } from '@platform/device/openOutside';
import type {
  CheckoutCompletedEvent,
  CheckoutException,
  ShopifyCheckoutSheet,
} from '@shopify/checkout-sheet-kit';
import { useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { emitCheckoutEvent, markCheckoutClosed, openCheckout } from './checkoutEvents';
import type { CheckoutSheetProps } from './checkoutSheet.types';

export { isCheckoutOpen, onCheckoutEvent } from './checkoutEvents';

let scheme: CheckoutSheetProps['colorScheme'] = 'automatic';
let sheet: Promise<ShopifyCheckoutSheet> | undefined;

/**
 * Opens a link in the app that it belongs to. Links of this app are reported instead, since Android would deliver them
 * as links from outside.
 */
async function openLink(link: string): Promise<void> {
  const ownLink = await openOutside(link);
  if (ownLink) emitCheckoutEvent('ownLink', ownLink);
}

async function loadSheet(): Promise<ShopifyCheckoutSheet> {
  const kit = await import('@shopify/checkout-sheet-kit');
  const colorScheme = Object.values(kit.ColorScheme).find((candidate) => candidate === scheme);
  const loaded = new kit.ShopifyCheckoutSheet({ colorScheme });
  loaded.addEventListener('close', () => emitCheckoutEvent('close', undefined));
  loaded.addEventListener('completed', (event: CheckoutCompletedEvent) =>
    emitCheckoutEvent('completed', event),
  );
  loaded.addEventListener('error', (error: CheckoutException) => emitCheckoutEvent('error', error));
  // A link to a bank's app, a phone number or a mail address: see the package's patch.
  DeviceEventEmitter.addListener('checkoutLink', (link: string) => {
    emitCheckoutEvent('link', link);
    openLink(link).catch(() => undefined);
  });
  return loaded;
}

export async function presentCheckout(url: string): Promise<void> {
  if (!url) return;
  await openCheckout(async () => {
    sheet ??= loadSheet();
    const loaded = await sheet;
    // Closes an open sheet first, since a second one would cover it.
    loaded.dismiss();
    loaded.present(url);
  });
}

export async function dismissCheckout(): Promise<void> {
  markCheckoutClosed();
  (await sheet)?.dismiss();
}

export function CheckoutSheetProvider({ children, colorScheme }: CheckoutSheetProps) {
  useEffect(() => {
    scheme = colorScheme;
  }, [colorScheme]);
  // When Android destroys the app's window, the checkout closes without an event, while the JavaScript may keep
  // running.
  useEffect(() => markCheckoutClosed, []);
  return children;
}
