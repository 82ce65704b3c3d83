import { onSystemBack } from '@platform/device/systemBack';
import { useEffect, useEffectEvent } from 'react';

/**
 * Handles the phone's back button while there is something to go back from. `goBack` returns false to pass a press on.
 */
export function useSystemBack(isActive: boolean, goBack: () => boolean): void {
  const handle = useEffectEvent(goBack);
  useEffect(() => (isActive ? onSystemBack(() => handle()) : undefined), [isActive]);
}
