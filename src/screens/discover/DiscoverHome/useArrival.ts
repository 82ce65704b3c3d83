import { useState } from 'react';

/** Whether a page is to be drawn: from the first time that it is chosen, by its name or by a swipe that has ended. */
export function useArrival(isChosen: boolean): boolean {
  const [hasArrived, setArrived] = useState(isChosen);
  if (isChosen && !hasArrived) setArrived(true);
  return hasArrived;
}
