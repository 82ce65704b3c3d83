import { useEffect, useRef } from 'react';
import { type CheckoutSheetOptions, presentCheckout } from './presentCheckout';

/** The checkout for a screen: `present(url)` shows it, and its events find the screen's latest options. */
export function useShopifyCheckout(options: CheckoutSheetOptions = {}) {
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  return { present: (url: string) => presentCheckout(url, latest) };
}
