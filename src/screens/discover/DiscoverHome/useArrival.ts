import { useLayoutEffect, useState } from 'react';

/**
 * Whether the content of a page is to be drawn: from the first time that it is chosen, by its name or by a swipe that has
 * ended. The page begins to turn one frame earlier, with an outline, since drawing a feed may take a phone half a second.
 */
export function useArrival(isChosen: boolean): boolean {
  const [hasArrived, setArrived] = useState(isChosen);
  useLayoutEffect(() => {
    if (!isChosen) return;
    const frame = requestAnimationFrame(() => setArrived(true));
    return () => cancelAnimationFrame(frame);
  }, [isChosen]);
  return hasArrived;
}
