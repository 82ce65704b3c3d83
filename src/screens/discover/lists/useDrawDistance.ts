import { startTransition, useEffect, useState, useSyncExternalStore } from 'react';
import { whenAtRest } from '@/core/utilities/atRest';
import type { Rows } from './rows';

/**
 * The distance beyond the screen up to which posts are drawn, in points. It is zero until the first posts have loaded,
 * since the shopper waits for them.
 */
export function useDrawDistance(rows: Rows): number {
  const [distance, setDistance] = useState(0);
  const isWaiting = useSyncExternalStore(rows.watch, rows.isHolding);
  useEffect(() => {
    if (isWaiting) return;
    const extend = () => startTransition(() => setDistance(AHEAD));
    const timer = setTimeout(() => whenAtRest(extend), FIRST_POSTS_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  return distance;
}

/** The distance once the first posts have been drawn. */
export const AHEAD = 1200;
const FIRST_POSTS_MS = 300;
