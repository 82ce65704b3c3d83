import { createContext, type ReactNode, useCallback, useContext, useMemo, useSyncExternalStore } from 'react';
import type { Observable, Subscription } from 'rxjs';
import type { Action, ActionCreator } from './actions';
import type { StoreEffect } from './effects';
import { Store } from './Store';

/** A store as seen by the components of a page. Its state may be anything. */
export type PageStore = {
  readonly state: unknown;
  readonly state$: Observable<unknown>;
  dispatch(action: Action): void;
  registerEffect(effect: StoreEffect<unknown>): Subscription;
};

/** The fallback outside of a page, where actions have no effect. */
const noStore: PageStore = new Store({});

const StoreContext = createContext(noStore);

export const StoreProvider = ({ children, store }: { children?: ReactNode; store: PageStore }) => (
  <StoreContext value={store}>{children}</StoreContext>
);

/** Returns the store of the whole page. */
export const useGlobalStore = () => useContext(StoreContext);

/** Memoizes a selector for the last state, so that it may return a new object each time. */
function oncePerState<S, T>(selector: (state: S) => T): (state: S) => T {
  let last: { state: S; selection: T } | undefined;
  return (state) => {
    if (!last || last.state !== state) last = { state, selection: selector(state) };
    return last.selection;
  };
}

/** Reads a selection from a store. The component re-renders only when the selection changes. */
export function useStoreState<S, T>(
  store: { readonly state: S; readonly state$: Observable<S> },
  selector: (state: S) => T,
): T {
  const select = useMemo(() => oncePerState(selector), [selector]);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = store.state$.subscribe(onChange);
      return () => subscription.unsubscribe();
    },
    [store],
  );
  const read = () => select(store.state);
  return useSyncExternalStore(subscribe, read, read);
}

export const useGlobalStoreState = <T,>(selector: (state: unknown) => T): T =>
  useStoreState(useGlobalStore(), selector);

/** Returns a function that dispatches to the store of the page. Without a creator, it does nothing. */
export function useGlobalActionCreator<A extends readonly unknown[]>(creator?: ActionCreator<A>) {
  const store = useGlobalStore();
  return useCallback(
    (...args: A) => {
      if (creator) store.dispatch(creator.create(...args));
    },
    [creator, store],
  );
}
