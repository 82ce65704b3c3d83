import { onSystemBack } from '@platform/device/systemBack';
import { useEffect, useEffectEvent } from 'react';

/** Handles the phone's back button while `isActive`. `goBack` returns false to leave a press to the next handler. */
export function useSystemBack(isActive: boolean, goBack: () => boolean): void {
  const handle = useEffectEvent(goBack);
  useEffect(() => (isActive ? onSystemBack(() => handle()) : undefined), [isActive]);
}
