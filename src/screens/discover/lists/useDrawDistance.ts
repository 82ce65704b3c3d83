import { startTransition, useEffect, useState, useSyncExternalStore } from 'react';
import type { Rows } from './rows';

/**
 * Returns how far beyond the screen posts are rendered, in points. It is zero until the first posts have loaded, so
 * that nothing delays them, and half of the maximum until `markScrolled` is called, since not every shopper scrolls.
 */
export function useDrawDistance(rows: Rows): { drawDistance: number; markScrolled: () => void } {
  const [isExtended, setExtended] = useState(false);
  const [hasScrolled, setScrolled] = useState(false);
  const hasHiddenPosts = useSyncExternalStore(rows.watch, rows.isHidingAny);
  useEffect(() => {
    if (hasHiddenPosts) return;
    const extend = () => startTransition(() => setExtended(true));
    const timer = setTimeout(extend, EXTENSION_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasHiddenPosts]);
  const distance = hasScrolled ? MAX_DRAW_DISTANCE : MAX_DRAW_DISTANCE / 2;
  return { drawDistance: isExtended ? distance : 0, markScrolled: () => setScrolled(true) };
}

/** Used once the shopper has scrolled. */
export const MAX_DRAW_DISTANCE = 1200;
const EXTENSION_DELAY_MS = 300;
