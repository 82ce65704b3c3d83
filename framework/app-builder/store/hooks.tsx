import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react';
import type { PageState } from '../loader/createPageStore';
import { createStore, type Store } from './createStore';

export type PageStore = Store<PageState>;

const StoreContext = createContext<PageStore>(createStore({}));

export const StoreProvider = ({ children, store }: { children?: ReactNode; store: PageStore }) => (
  <StoreContext value={store}>{children}</StoreContext>
);

/** Returns the store of the whole page. */
export const usePageStore = () => useContext(StoreContext);

/** Returns the instances of a domain, by id. A page without a shop has none. */
export function useInstances<D extends keyof PageState>(domain: D): PageState[D] {
  const store = usePageStore();
  const read = () => store.state[domain];
  return useSyncExternalStore(store.subscribe, read, read);
}
