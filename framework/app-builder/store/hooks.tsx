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

/** A store as seen by the components of a page. Its state may be anything. */
export type PageStore = {
  readonly state: unknown;
  readonly state$: Observable<unknown>;
  dispatch(action: Action): void;
  registerEffect(effect: StoreEffect<unknown>): Subscription;
};

/** The fallback outside of a page, where actions have no effect. */
const noStore: PageStore = new Store({});

/** A store for the actions whose keys start with its tag. */
type TaggedStore = { readonly store: PageStore; readonly tag: string };

const toTaggedStore = (store: PageStore): TaggedStore => ({ store, tag: '' });

/** The stores available to a component, starting with the nearest zone. The last one is that of the whole page. */
const StoresContext = createContext<readonly TaggedStore[]>([toTaggedStore(noStore)]);

export const StoreProvider = ({ children, store }: { children?: ReactNode; store: PageStore }) => (
  <StoresContext value={useMemo(() => [toTaggedStore(store)], [store])}>{children}</StoresContext>
);

/**
 * Makes a zone's store the nearest one for the components inside. Actions without its tag go to outer zones: a button
 * in a form may act on the product that contains the form.
 */
export function NestedStoreProvider({ children, store, tag }: TaggedStore & { children?: ReactNode }) {
  const outer = useContext(StoresContext);
  return (
    <StoresContext value={useMemo(() => [{ store, tag }, ...outer], [outer, store, tag])}>
      {children}
    </StoresContext>
  );
}

export const useGlobalStore = () => useContext(StoresContext).at(-1)?.store ?? noStore;

/** Returns the nearest store that handles an action. */
export const useStore = ({ actionKey }: { actionKey: string }) =>
  useContext(StoresContext).find(({ tag }) => actionKey.startsWith(tag))?.store ?? noStore;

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

function useDispatcher<A extends readonly unknown[]>(store: PageStore, creator?: ActionCreator<A>) {
  return useCallback(
    (...args: A) => {
      if (creator) store.dispatch(creator.create(...args));
    },
    [creator, store],
  );
}

/** Returns a function that dispatches to the nearest store that handles the action. */
export const useActionCreator = <A extends readonly unknown[]>(creator: ActionCreator<A>) =>
  useDispatcher(useStore(creator), creator);

/** Returns a function that dispatches to the store of the page. Without a creator, it does nothing. */
export const useGlobalActionCreator = <A extends readonly unknown[]>(creator?: ActionCreator<A>) =>
  useDispatcher(useGlobalStore(), creator);

/** Creates a store that exists as long as the component. `onInit` registers its reducers and effects. */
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
