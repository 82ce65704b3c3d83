import { multiGet, multiSet } from '@platform/storage';
import { useEffect, useEffectEvent, useState } from 'react';

const getKey = (id: string) => `DismissibleBanner_${id}`;

/** Closes a banner for good on this device. A banner without an id comes back the next time that it is drawn. */
export function useDismissal(id?: string) {
  // Hidden until the device has been asked, so that a closed banner does not show for a moment.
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
