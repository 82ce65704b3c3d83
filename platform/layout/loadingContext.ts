import { createContext, use, useDeferredValue, useEffect, useState } from 'react';

/** Registers a component that starts loading. Returns the function to call when it has loaded. */
type RegisterLoading = () => () => void;

/** Collects the loading states of a view's descendants. */
export const LoadingContext = createContext<RegisterLoading | undefined>(undefined);

/** Reports a component's loading state to the nearest `LoadingContext`. */
export function useReportLoading(source: { readonly isLoading: boolean }): void {
  const registerLoading = use(LoadingContext);
  // Read only if needed, since a query re-renders its component whenever a property that was read changes.
  const isRegistered = registerLoading !== undefined && source.isLoading;
  useEffect(() => (isRegistered ? registerLoading() : undefined), [isRegistered, registerLoading]);
}

/** Returns whether all descendants have loaded. Provide `registerLoading` to them as the `LoadingContext`. */
export function useDescendantsLoading(): { hasLoaded: boolean; registerLoading: RegisterLoading } {
  // Undefined until the descendants have been rendered for the first time.
  const [count, setCount] = useState<number>();
  useEffect(() => setCount((current = 0) => current), []);
  const [registerLoading] = useState<RegisterLoading>(() => () => {
    setCount((current = 0) => current + 1);
    return () => setCount((current = 0) => current - 1);
  });
  // Deferred, since descendants may render their data in several steps.
  const hasLoaded = useDeferredValue(count === 0, false);
  return { hasLoaded, registerLoading };
}
