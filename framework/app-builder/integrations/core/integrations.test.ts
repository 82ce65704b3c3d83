import type { Action } from '@framework/app-builder/store/actions';
import { Store } from '@framework/app-builder/store/Store';
import { createShopifyIntegration } from '@framework/commerce-integration';
import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { createDomainActionCreators } from '../domain/domainActions';
import { integrationActionCreators } from './integrationActions';
import { integrationStoreConfig } from './integrationStoreConfig';

function start() {
  const { effect, initialState, reducer } = integrationStoreConfig();
  const store = new Store(initialState);
  const actions: Action[] = [];
  store.registerHandler((action) => actions.push(action));
  store.registerReducer(reducer);
  store.registerEffect(effect);
  return { actions, store };
}

test('a store announces once that it is ready when it starts', () => {
  const { actions, store } = start();
  expect(actions.map(({ actionKey }) => actionKey)).toEqual(['integration:readyForRegistration']);
  expect(store.state.integrations.isReady).toBe(true);
});

test('an implementation that fails for one configuration still serves the others', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const { store } = start();
  const { setConfig } = createDomainActionCreators({ domainName: 'cart' });
  for (const region of ['', 'FR', 'JP']) store.dispatch(setConfig.create(region, 'shop', { region }, {}));
  const create = ({ region }: Readonly<Record<string, unknown>>) => {
    if (!region) throw new Error('Which region?');
    return {};
  };
  store.dispatch(
    integrationActionCreators.setImplementation.create({
      implementationName: 'shop',
      domains: ['cart'],
      create,
    }),
  );
  expect(store.state.integrations.domains.cart.instances.ids).toEqual(['FR', 'JP']);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

describe('the storefront', () => {
  connectApp();

  const shop = {
    implementationName: 'shop',
    domains: ['product'],
    create: () => createShopifyIntegration(env.dataSource.shopify.shop.US),
  };
  const { setConfig } = createDomainActionCreators({ domainName: 'product' });
  const configure = (store: ReturnType<typeof start>['store'], id: string) =>
    store.dispatch(setConfig.create(id, 'shop', {}, {}));
  const { clearAllInstances, setImplementation } = integrationActionCreators;

  test('serves instances configured before or after it', async () => {
    const { store } = start();
    const instancesOf = () => store.state.integrations.domains.product.instances;
    configure(store, 'early');
    expect(instancesOf().ids).toEqual([]);
    store.dispatch(setImplementation.create(shop));
    configure(store, 'late');
    expect(instancesOf().ids).toEqual(['early', 'late']);

    const getProduct = (id: string) => instancesOf().entities.late?.products.entities[id];
    const slug = 'field-high-ecru';
    const add = instancesOf().entities.late?.actionCreators.addProductData.create(slug);
    if (add) store.dispatch(add);
    const fetched = new Promise((resolve) => {
      store.state$.subscribe(() => getProduct(slug)?.product.status === 'success' && resolve(undefined));
    });
    const fetch = getProduct(slug)?.actionCreators.fetchProduct.create();
    if (fetch) store.dispatch(fetch);
    await fetched;
    expect(getProduct(slug)).toMatchObject({ title: 'Field High - Ecru', options: { ids: ['Size'] } });
  });

  test('has no instances after they were cleared, but its implementation stays available to other instances', () => {
    const { actions, store } = start();
    configure(store, 'one');
    configure(store, 'two');
    store.dispatch(setImplementation.create(shop));
    store.dispatch(clearAllInstances.create());
    expect(actions.slice(-2)).toMatchObject([
      { actionKey: 'product:removeInstance', payload: { instanceId: 'one' } },
      { actionKey: 'product:removeInstance', payload: { instanceId: 'two' } },
    ]);
    store.dispatch(setImplementation.create(shop));
    const { domainResources, domains } = store.state.integrations;
    expect(domains.product.instances.ids).toEqual([]);
    expect(domainResources.product.ids).toEqual(['one', 'two']);
  });
});
