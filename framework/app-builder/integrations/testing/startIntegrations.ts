import { initializeStowline } from '@framework/app-builder/store/initializeStowline';
import { integrationStoreConfig } from '../core/integrationStoreConfig';
import { createDomainActionCreators } from '../domain/domainActions';

/** Creates a page's store with instances of one domain. `instances` has their implementations by instance id. */
export function startIntegrations(domainName: string, instances: Readonly<Record<string, unknown>>) {
  const { effect, initialState, reducer } = integrationStoreConfig();
  const store = initializeStowline({ initialState, reducers: [reducer], effects: [effect] });
  const { setConfig, setImplementation } = createDomainActionCreators({ domainName });
  for (const [id, instance] of Object.entries(instances)) {
    store.dispatch(setConfig.create(id, `source of ${id}`, {}, {}));
    store.dispatch(
      setImplementation.create({
        implementationName: `source of ${id}`,
        domains: [domainName],
        create: () => instance,
      }),
    );
  }
  return store;
}
