import { createContext, useEffect, useEffectEvent, useState } from 'react';
import { queryClient } from '@/core/query/queryClient';
import { whenAtRest } from '@/core/utilities/atRest';

/** Called by the app's part in a widget once its code is there. It may show nothing, as an empty bag does. */
export const ArrivalContext = createContext<(() => void) | undefined>(undefined);

/** The next query of a widget may follow from the answer to the last. */
const PAUSE_MS = 50;

const isReading = () => queryClient.isFetching() > 0;

/**
 * Notices when a widget is as high as it will be: once its code has arrived, and all that it reads.
 * Only one widget at a time is waited for, so that the queries under way are its own.
 */
export function useFilling(isFilling: boolean, end: () => void) {
  const [hasArrived, setArrived] = useState(false);
  const tellEnd = useEffectEvent(end);
  useEffect(() => {
    if (!isFilling || !hasArrived) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = () => {
      clearTimeout(timer);
      if (!isReading()) timer = setTimeout(() => whenAtRest(tellEnd), PAUSE_MS);
    };
    look();
    const stop = queryClient.getQueryCache().subscribe(look);
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [hasArrived, isFilling]);
  return () => setArrived(true);
}
