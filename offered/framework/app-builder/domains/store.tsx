import { addRecord, field, type Records, type Stateful } from '@framework/app-builder/store/records';
import { createObservableValue, type StateService } from '@framework/state/createExternalState';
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

/** The store of these domains. */
type DomainStore = StateService<DomainState>;

/** Creates the store of these domains, with an instance for each source. */
export function createDomainStore(sources: DomainSources = {}): DomainStore {
  const store = createObservableValue<DomainState>({});
  for (const [name, instances] of Object.entries(sources)) {
    const domain = name as keyof Domains;
    store.setState({ ...store.getState(), [domain]: new Map() });
    const create = domains[domain] as (source: unknown, id: string, instance: Stateful<unknown>) => unknown;
    for (const [instanceId, source] of Object.entries(instances)) {
      addRecord(field(store, domain) as Stateful<Records<unknown>>, instanceId, (instance) =>
        create(source, instanceId, instance),
      );
    }
  }
  return store;
}

const StoreContext = createContext(createDomainStore());

export const DomainStoreProvider = ({ children, store }: { children?: ReactNode; store: DomainStore }) => (
  <StoreContext value={store}>{children}</StoreContext>
);

export const useDomainStore = () => useContext(StoreContext);

/** Returns the instances of a domain, by id. */
export function useInstances<D extends keyof DomainState>(domain: D): DomainState[D] {
  const store = useDomainStore();
  const read = () => store.getState()[domain];
  return useSyncExternalStore(store.subscribe, read, read);
}
