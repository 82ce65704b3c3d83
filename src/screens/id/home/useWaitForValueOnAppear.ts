import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls back once each time the screen comes into view, as soon as the value that is needed is there. */
export function useWaitForValueOnAppear(callback: () => unknown, value: unknown): void {
  const isFocused = useIsFocused();
  const isDue = isFocused && value !== undefined;
  const run = useEffectEvent(callback);
  useEffect(() => {
    if (isDue) run();
  }, [isDue]);
}
