import { startTransition, useEffect, useState } from 'react';
import { whenAtRest } from '@/core/utilities/atRest';

/**
 * The distance beyond the screen up to which posts are drawn, in points. It is zero at first, since the posts that the
 * shopper waits for come first.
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

/** The distance once the first posts have been drawn. */
export const AHEAD = 1200;
const FIRST_POSTS_MS = 300;
