import { integrationActionCreators } from '../integrations/core/integrationActions';
import { integrationStoreConfig } from '../integrations/core/integrationStoreConfig';
import { createDomainActionCreators, type Implementation } from '../integrations/kit/domainActions';
import { matches } from '../store/actions';
import type { PageStore } from '../store/hooks';
import { initializeStowline } from '../store/initializeStowline';
import { on } from '../store/reducers';
import { productUpdatesActionCreator } from '../zones/shared/useProductUpdates';

const INSTANCE_ID = 'shop';

/**
 * Makes the store of a page. Where there is a shop, the store has an instance of each commerce domain that it serves.
 */
export function createPageStore(shop?: Implementation): PageStore {
  if (!shop) return initializeStowline({ initialState: {} });
  const { effect, initialState, reducer } = integrationStoreConfig();
  const updateProducts: typeof reducer = on(matches(productUpdatesActionCreator), ({ payload }) => payload);
  const store = initializeStowline({ initialState, reducers: [reducer, updateProducts], effects: [effect] });
  for (const domainName of shop.domains) {
    const { setConfig } = createDomainActionCreators({ domainName });
    store.dispatch(setConfig.create(INSTANCE_ID, shop.implementationName, {}, {}));
  }
  store.dispatch(integrationActionCreators.setImplementation.create(shop));
  return store;
}
