import { createContext, use, useDeferredValue, useEffect, useState } from 'react';

/** Called by a part of a view when it starts loading. Returns the function to call when it has loaded. */
type Wait = () => () => void;

/** The view that needs to know whether parts of it are still loading their code or data. */
export const Waits = createContext<Wait | undefined>(undefined);

/** Reports to the surrounding view whether a component is still loading. */
export function useWait(part: { readonly isLoading: boolean }): void {
  const wait = use(Waits);
  // Read only if needed, since a query re-renders its component whenever a property that was read changes.
  const isWaiting = wait !== undefined && part.isLoading;
  useEffect(() => (isWaiting ? wait() : undefined), [isWaiting, wait]);
}

/** Returns whether all parts of a view have loaded. Provide `wait` to them by `Waits`. */
export function useWaits(): { hasLoaded: boolean; wait: Wait } {
  // Undefined until the parts have been rendered for the first time.
  const [count, setCount] = useState<number>();
  useEffect(() => setCount((waiting = 0) => waiting), []);
  const [wait] = useState<Wait>(() => () => {
    setCount((waiting = 0) => waiting + 1);
    return () => setCount((waiting = 0) => waiting - 1);
  });
  // Parts may render their data in steps, and so a little later.
  const hasLoaded = useDeferredValue(count === 0, false);
  return { hasLoaded, wait };
}
