import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs `callback` each time the screen gets focus, as soon as `value` is defined. */
export function useWaitForValueOnAppear(callback: () => unknown, value: unknown): void {
  const isFocused = useIsFocused();
  const isReady = isFocused && value !== undefined;
  const run = useEffectEvent(callback);
  useEffect(() => {
    if (isReady) run();
  }, [isReady]);
}
