import { startTransition, useEffect, useState, useSyncExternalStore } from 'react';
import type { Rows } from './rows';

/**
 * Returns how far beyond the screen posts are rendered, in points. It is zero until the first posts have loaded, so
 * that nothing delays them, and only half of `AHEAD` until `noteScroll` is called, since not every shopper scrolls.
 */
export function useDrawDistance(rows: Rows): { drawDistance: number; noteScroll: () => void } {
  const [isExtended, setExtended] = useState(false);
  const [hasScrolled, setScrolled] = useState(false);
  const isWaiting = useSyncExternalStore(rows.watch, rows.isHolding);
  useEffect(() => {
    if (isWaiting) return;
    const extend = () => startTransition(() => setExtended(true));
    const timer = setTimeout(extend, FIRST_POSTS_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  const distance = hasScrolled ? AHEAD : AHEAD / 2;
  return { drawDistance: isExtended ? distance : 0, noteScroll: () => setScrolled(true) };
}

/** The distance once the shopper has scrolled. */
export const AHEAD = 1200;
const FIRST_POSTS_MS = 300;
