import { startTransition, useEffect, useState } from 'react';
import { whenAtRest } from '@/core/utilities/atRest';

/**
 * How far beyond the screen posts are drawn, in points. They take their time, and what they show must come, too; but
 * those that the shopper waits for come first.
 */
export function useReach(): number {
  const [reach, setReach] = useState(0);
  useEffect(() => {
    const extend = () => startTransition(() => setReach(AHEAD));
    const timer = setTimeout(() => whenAtRest(extend), FIRST_POSTS_MS);
    return () => clearTimeout(timer);
  }, []);
  return reach;
}

/** How far that is in the end. */
export const AHEAD = 1200;
const FIRST_POSTS_MS = 300;
