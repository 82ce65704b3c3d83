import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react';
import { findRecord, type OptionalId, type Records } from '../integrations/records';
import type { PageState } from '../loader/createPageStore';
import { createStore, type Store } from './createStore';

export type PageStore = Store<PageState>;

const StoreContext = createContext<PageStore>(createStore({}));

export const StoreProvider = ({ children, store }: { children?: ReactNode; store: PageStore }) => (
  <StoreContext value={store}>{children}</StoreContext>
);

/** Returns the store of the whole page. */
export const usePageStore = () => useContext(StoreContext);

type Instance<D extends keyof PageState> = NonNullable<PageState[D]> extends Records<infer I> ? I : never;

/** Returns an instance of a domain: the one with the id, or without an id the first. A page without a shop has none. */
export function useInstance<D extends keyof PageState>(domain: D, id?: OptionalId): Instance<D> | undefined {
  const store = usePageStore();
  const read = () => findRecord(store.state[domain] as Records<Instance<D>> | undefined, id);
  return useSyncExternalStore(store.subscribe, read, read);
}
