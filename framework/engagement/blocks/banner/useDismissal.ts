import { multiGet, multiSet } from '@platform/storage';
import { useEffect, useEffectEvent, useState } from 'react';

const getKey = (id: string) => `DismissibleBanner_${id}`;

/** Whether a banner is still to be seen: once closed, it stays away from this device. Without an id, until it is next shown. */
export function useDismissal(id?: string) {
  // Nobody should see it go, so it waits for what the device knows.
  const [isShown, setShown] = useState(!id);
  const load = useEffectEvent(() => {
    if (!id) return;
    multiGet([getKey(id)])
      .then(([entry]) => setShown(entry?.[1] == null))
      .catch(console.warn);
  });
  useEffect(() => load(), []);
  const dismiss = () => {
    const kept = id ? multiSet([[getKey(id), 'true']]) : Promise.resolve();
    kept.then(() => setShown(false)).catch(console.warn);
  };
  return { dismiss, isShown };
}
