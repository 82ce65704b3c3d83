import { createAccountInstance } from '../integrations/account/createAccountInstance';
import { createCartInstance } from '../integrations/cart/createCartInstance';
import { createProductInstance } from '../integrations/product/createProductInstance';
import { addRecord, type Records } from '../integrations/records';
import { createSearchInstance } from '../integrations/search/createSearchInstance';
import { createStore, type Store } from '../store/createStore';
import { field, type Stateful } from '../store/stateful';

/** The domains of a page's commerce data. Each instance of a domain is served by a source, such as a shop. */
const domains = {
  account: createAccountInstance,
  cart: createCartInstance,
  /** The zones of the first version use their sources directly. */
  legacy: (source: unknown) => source,
  product: createProductInstance,
  search: createSearchInstance,
};
type Domains = typeof domains;

/** The instances of each domain, by id. */
export type PageState = { readonly [D in keyof Domains]?: Records<ReturnType<Domains[D]>> };

/** The sources of each domain, by the ids of the instances that they serve. A source may lack operations. */
export type PageSources = { readonly [D in keyof Domains]?: Readonly<Record<string, unknown>> };

/** Creates the store of a page, with an instance for each source. */
export function createPageStore(sources: PageSources = {}): Store<PageState> {
  const store = createStore<PageState>({});
  for (const [name, instances] of Object.entries(sources)) {
    const domain = name as keyof Domains;
    const create = domains[domain] as (source: unknown, id: string, instance: Stateful<unknown>) => unknown;
    for (const [instanceId, source] of Object.entries(instances)) {
      addRecord<unknown>(field(store, domain), instanceId, (instance, id) => create(source, id, instance));
    }
  }
  return store;
}
