import { addRecord, type Records } from '@framework/app-builder/integrations/records';
import { createStore, type Store } from '@framework/app-builder/store/createStore';
import { field, type Stateful } from '@framework/app-builder/store/stateful';
import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react';
import { createAccountInstance } from './createAccountInstance';
import { createAnalyticsInstance } from './createAnalyticsInstance';
import { createContentInstance } from './createContentInstance';
import { createReviewInstance } from './createReviewInstance';

/**
 * The domains of data that pages of this app don't have. Each instance of a domain is served by a source, such as a
 * shop.
 */
const domains = {
  account: createAccountInstance,
  analytics: createAnalyticsInstance,
  content: createContentInstance,
  review: createReviewInstance,
};
type Domains = typeof domains;

/** The instances of each domain, by id. */
type DomainState = { readonly [D in keyof Domains]?: Records<ReturnType<Domains[D]>> };

/** The sources of each domain, by the ids of the instances that they serve. A source may lack operations. */
export type DomainSources = { readonly [D in keyof Domains]?: Readonly<Record<string, unknown>> };

/** Creates the store of these domains, with an instance for each source. */
export function createDomainStore(sources: DomainSources = {}): Store<DomainState> {
  const store = createStore<DomainState>({});
  for (const [name, instances] of Object.entries(sources)) {
    const domain = name as keyof Domains;
    const create = domains[domain] as (source: unknown, id: string, instance: Stateful<unknown>) => unknown;
    for (const [instanceId, source] of Object.entries(instances)) {
      addRecord<unknown>(field(store, domain), instanceId, (instance, id) => create(source, id, instance));
    }
  }
  return store;
}

const StoreContext = createContext(createDomainStore());

export const DomainStoreProvider = ({
  children,
  store,
}: {
  children?: ReactNode;
  store: Store<DomainState>;
}) => <StoreContext value={store}>{children}</StoreContext>;

export const useDomainStore = () => useContext(StoreContext);

/** Returns the instances of a domain, by id. */
export function useInstances<D extends keyof DomainState>(domain: D): DomainState[D] {
  const store = useDomainStore();
  const read = () => store.state[domain];
  return useSyncExternalStore(store.subscribe, read, read);
}
