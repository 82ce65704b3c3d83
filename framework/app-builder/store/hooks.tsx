import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import type { Observable, Subscription } from 'rxjs';
import type { Action, ActionCreator } from './actions';
import type { StoreEffect } from './effects';
import { Store } from './Store';

/** A store as the components on a page know it. Its state may be anything. */
export type PageStore = {
  readonly state: unknown;
  readonly state$: Observable<unknown>;
  dispatch(action: Action): void;
  registerEffect(effect: StoreEffect<unknown>): Subscription;
};

/** Stands in for a store outside of a page, where actions have no effect. */
const noStore: PageStore = new Store({});

/** These two contexts hold the store of the whole page, and the nearest store, which may be a zone's. */
const GlobalStoreContext = createContext(noStore);
const StoreContext = createContext(noStore);

export const StoreProvider = ({ children, store }: { children?: ReactNode; store: PageStore }) => (
  <GlobalStoreContext value={store}>
    <StoreContext value={store}>{children}</StoreContext>
  </GlobalStoreContext>
);

/** Makes a zone's store the nearest one for the components inside. */
export const NestedStoreProvider = ({ children, store }: { children?: ReactNode; store: PageStore }) => (
  <StoreContext value={store}>{children}</StoreContext>
);

export const useGlobalStore = () => useContext(GlobalStoreContext);
export const useStore = () => useContext(StoreContext);

/** Remembers a selection for as long as the state is the same, even if the selector makes a new record each time. */
function oncePerState<S, T>(selector: (state: S) => T): (state: S) => T {
  let last: { state: S; selection: T } | undefined;
  return (state) => {
    if (!last || last.state !== state) last = { state, selection: selector(state) };
    return last.selection;
  };
}

/** Reads a selection from a store. The component is drawn again only when the selection changes. */
export function useStoreState<S, T>(
  store: { readonly state: S; readonly state$: Observable<S> },
  selector: (state: S) => T,
): T {
  const select = useMemo(() => oncePerState(selector), [selector]);
  const follow = useCallback(
    (onChange: () => void) => {
      const subscription = store.state$.subscribe(onChange);
      return () => subscription.unsubscribe();
    },
    [store],
  );
  const read = () => select(store.state);
  return useSyncExternalStore(follow, read, read);
}

export const useGlobalStoreState = <T,>(selector: (state: unknown) => T): T =>
  useStoreState(useGlobalStore(), selector);

function useDispatcher<A extends readonly unknown[]>(store: PageStore, creator?: ActionCreator<A>) {
  return useCallback(
    (...args: A) => {
      if (creator) store.dispatch(creator.create(...args));
    },
    [creator, store],
  );
}

/** Gives a function that dispatches to the nearest store. */
export const useActionCreator = <A extends readonly unknown[]>(creator: ActionCreator<A>) =>
  useDispatcher(useStore(), creator);

/** Gives a function that dispatches to the store of the page. Without a creator it does nothing. */
export const useGlobalActionCreator = <A extends readonly unknown[]>(creator?: ActionCreator<A>) =>
  useDispatcher(useGlobalStore(), creator);

/** Makes a store that lasts as long as the component. `onInit` gives the store its reducers and effects. */
export function useComponentStore<S>({
  createInitialState,
  onInit,
}: {
  createInitialState: () => S;
  onInit?: (store: Store<S>) => void;
}): Store<S> {
  const [store] = useState(() => {
    const created = new Store(createInitialState());
    onInit?.(created);
    return created;
  });
  return store;
}
