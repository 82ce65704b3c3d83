import { useEffect, useRef } from 'react';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { type CheckoutSheetOptions, presentCheckout } from './presentCheckout';

/** Returns `present`, which opens the checkout from a screen. Its events use the screen's latest options. */
export function useShopifyCheckout(options: CheckoutSheetOptions = {}) {
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  return { present: (url: string, cart?: CorlaCart) => presentCheckout(url, latest, cart) };
}
