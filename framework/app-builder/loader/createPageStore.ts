import { integrationActionCreators } from '../integrations/core/integrationActions';
import { integrationStoreConfig } from '../integrations/core/integrationStoreConfig';
import { createDomainActionCreators, type Implementation } from '../integrations/domain/domainActions';
import type { PageStore } from '../store/hooks';
import { initializeStowline } from '../store/initializeStowline';

const INSTANCE_ID = 'shop';

/**
 * Creates the store of a page. If there is a shop, the store has an instance of each commerce domain that it supports.
 */
export function createPageStore(shop?: Implementation): PageStore {
  if (!shop) return initializeStowline({ initialState: {} });
  const { effect, initialState, reducer } = integrationStoreConfig();
  const store = initializeStowline({ initialState, reducers: [reducer], effects: [effect] });
  for (const domainName of shop.domains) {
    const { setConfig } = createDomainActionCreators({ domainName });
    store.dispatch(setConfig.create(INSTANCE_ID, shop.implementationName, {}, {}));
  }
  store.dispatch(integrationActionCreators.setImplementation.create(shop));
  return store;
}
