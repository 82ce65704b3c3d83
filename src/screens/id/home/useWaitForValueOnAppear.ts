import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs once each time the screen comes into view: at once, or as soon as the value that it needs is there. */
export function useWaitForValueOnAppear(callback: () => unknown, value: unknown): void {
  const isFocused = useIsFocused();
  const isDue = isFocused && value !== undefined;
  const run = useEffectEvent(callback);
  useEffect(() => {
    if (isDue) run();
  }, [isDue]);
}
