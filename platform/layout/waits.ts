import { createContext, use, useDeferredValue, useEffect, useState } from 'react';

/** Registers a component that starts loading. Returns the function to call when it has loaded. */
type Wait = () => () => void;

/** Collects the loading states of a view's descendants. */
export const LoadingContext = createContext<Wait | undefined>(undefined);

/** Reports a component's loading state to the nearest `LoadingContext`. */
export function useReportLoading(part: { readonly isLoading: boolean }): void {
  const wait = use(LoadingContext);
  // Read only if needed, since a query re-renders its component whenever a property that was read changes.
  const isWaiting = wait !== undefined && part.isLoading;
  useEffect(() => (isWaiting ? wait() : undefined), [isWaiting, wait]);
}

/** Returns whether all descendants have loaded. Provide `wait` to them as the `LoadingContext`. */
export function useLoadingParts(): { hasLoaded: boolean; wait: Wait } {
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
