import { useEffect, useRef } from 'react';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { type CheckoutSheetOptions, presentCheckout } from './presentCheckout';

/** The checkout for a screen: `present` shows it, for a bag if it is one's, and its events find the screen's latest options. */
export function useShopifyCheckout(options: CheckoutSheetOptions = {}) {
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  return { present: (url: string, cart?: CorlaCart) => presentCheckout(url, latest, cart) };
}
