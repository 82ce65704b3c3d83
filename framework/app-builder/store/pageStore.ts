import { createObservableValue, type StateService } from '@framework/state/createExternalState';
import { createContext, useContext, useSyncExternalStore } from 'react';
import { createAccountInstance } from '../integrations/createAccountInstance';
import { createCartInstance } from '../integrations/createCartInstance';
import { createProductInstance } from '../integrations/product/createProductInstance';
import { createSearchInstance } from '../integrations/search/createSearchInstance';
import type { DataSource } from '../zones/shared/useDataSource';
import { findRecord, type Records, type Stateful } from './records';

/** The domains of a page's commerce data. Each instance of a domain is served by a source, such as a shop. */
const domains = {
  account: createAccountInstance,
  cart: createCartInstance,
  /** The zones of the first version use their sources directly. */
  legacy: (source: DataSource) => source,
  product: createProductInstance,
  search: createSearchInstance,
};
type Domains = typeof domains;
type Instance<D extends keyof Domains> = ReturnType<Domains[D]>;

/** The instances of each domain, by id. */
export type PageStore = { readonly [D in keyof Domains]?: Records<StateService<Instance<D>>> };

/** The sources of each domain, by the ids of the instances that they serve. A source may lack operations. */
export type PageSources = { readonly [D in keyof Domains]?: Readonly<Record<string, unknown>> };

type Create = (source: unknown, id: string, instance: Stateful<unknown>) => unknown;

/** Creates an instance for each source of a page. */
export function createPageStore(sources: PageSources = {}): PageStore {
  const createInstances = ([domain, instances]: [string, Readonly<Record<string, unknown>>]) => {
    const create = domains[domain as keyof Domains] as Create;
    const created = Object.entries(instances).map(([id, source]) => {
      const instance = createObservableValue<unknown>(undefined);
      instance.setState(create(source, id, instance));
      return [id, instance] as const;
    });
    return [domain, new Map(created)];
  };
  return Object.fromEntries(Object.entries(sources).map(createInstances));
}

export const PageStoreContext = createContext<PageStore>({});

const NO_INSTANCE = createObservableValue(undefined);

/** Returns an instance of a domain: the one with the id, or without an id the first. A page without a shop has none. */
export function useInstance<D extends keyof Domains>(domain: D, id?: string): Instance<D> | undefined {
  const instances = useContext(PageStoreContext)[domain] as Records<StateService<Instance<D>>> | undefined;
  const { getState, subscribe } = findRecord(instances, id) ?? NO_INSTANCE;
  return useSyncExternalStore(subscribe, getState, getState);
}
