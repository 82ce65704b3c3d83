import { createContext, use, useDeferredValue, useEffect, useState } from 'react';

/** Called by a part of a view as it begins to wait. Returns the function that ends the wait. */
type Wait = () => () => void;

/** The view that wants to know whether parts of it still wait for their code or their data. */
export const Waits = createContext<Wait | undefined>(undefined);

/** Tells the view around a component whether the component is still loading. */
export function useWait(part: { readonly isLoading: boolean }): void {
  const wait = use(Waits);
  // Read only if somebody wants to know, since a query renders its reader again whenever a member that was read
  // changes.
  const isWaiting = wait !== undefined && part.isLoading;
  useEffect(() => (isWaiting ? wait() : undefined), [isWaiting, wait]);
}

/** Whether all parts of a view have loaded, once `wait` is given to them in `Waits`. */
export function useWaits(): { hasLoaded: boolean; wait: Wait } {
  // Undefined until the parts have been rendered for the first time.
  const [count, setCount] = useState<number>();
  useEffect(() => setCount((waiting = 0) => waiting), []);
  const [wait] = useState<Wait>(() => () => {
    setCount((waiting = 0) => waiting + 1);
    return () => setCount((waiting = 0) => waiting - 1);
  });
  // Parts may render their data bit by bit, and so a little later.
  const hasLoaded = useDeferredValue(count === 0, false);
  return { hasLoaded, wait };
}
