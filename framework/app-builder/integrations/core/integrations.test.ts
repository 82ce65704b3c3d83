import {
  createInstanceGetters,
  createIntegrationConfigs,
} from '@framework/app-builder/offered/createIntegrationConfigs';
import type { Action } from '@framework/app-builder/store/actions';
import { Store } from '@framework/app-builder/store/Store';
import { shopifyContainer } from '@framework/commerce-integration/offered/shopifyContainer';
import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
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

const record = (
  type: string,
  name: string,
  settings: Record<string, unknown> = {},
  id: string | number = 7,
) => ({
  id,
  integration: { value: name, integration_type: { name: type } },
  integration_setting_values: Object.entries(settings).map(([key, value]) => ({
    integration_setting_option: { value: key },
    value,
  })),
});

test('a store announces once that it is ready when it starts', () => {
  const { actions, store } = start();
  expect(actions.map(({ actionKey }) => actionKey)).toEqual(['integration:readyForRegistration']);
  expect(store.state.integrations.isReady).toBe(true);
});

test('only integrations of known domains configure instances, and a repeated setting overrides the earlier one', () => {
  const { store } = start();
  const settings = record('product-domain', 'shop', { limit: 1 });
  const again = record('product-domain', 'shop', { limit: 2 });
  const integrations = [
    record('payment', 'bank'),
    record('constructor-domain', 'nobody'),
    {
      ...settings,
      integration_setting_values: [
        ...settings.integration_setting_values,
        ...again.integration_setting_values,
      ],
    },
  ];
  expect(createIntegrationConfigs({ integrations, state: store.state.integrations })).toMatchObject([
    { actionKey: 'product:setConfig', payload: { id: '7', name: 'shop', configData: { limit: 2 } } },
  ]);
});

test('an implementation that fails for one configuration still serves the others', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const { store } = start();
  const integrations = ['', 'FR', 'JP'].map((region, id) => record('cart-domain', 'shop', { region }, id));
  for (const action of createIntegrationConfigs({ integrations, state: store.state.integrations })) {
    store.dispatch(action);
  }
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
  expect(store.state.integrations.domains.cart.instances.ids).toEqual(['1', '2']);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

describe('the storefront', () => {
  connectApp();

  const configure = (store: ReturnType<typeof start>['store'], id: string) => {
    const settings = {
      ...env.dataSource.shopify.shop.US,
      includeProductOptions: true,
      includeProductVariants: true,
    };
    const integrations = [record('product-domain', shopifyContainer.implementationName, settings, id)];
    for (const action of createIntegrationConfigs({ integrations, state: store.state.integrations })) {
      store.dispatch(action);
    }
  };
  const { clearAllInstances, setImplementation } = integrationActionCreators;

  test('serves instances configured before or after it', async () => {
    const { store } = start();
    const instancesOf = () => store.state.integrations.domains.product.instances;
    configure(store, 'early');
    expect(instancesOf().ids).toEqual([]);
    store.dispatch(setImplementation.create(shopifyContainer));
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
    store.dispatch(setImplementation.create(shopifyContainer));
    store.dispatch(clearAllInstances.create());
    expect(actions.slice(-2)).toMatchObject([
      { actionKey: 'product:removeInstance', payload: { instanceId: 'one' } },
      { actionKey: 'product:removeInstance', payload: { instanceId: 'two' } },
    ]);
    store.dispatch(setImplementation.create(shopifyContainer));
    const { domains } = store.state.integrations;
    expect(domains.product.instances.ids).toEqual([]);
    const { getProductInstance, getSearchInstance } = createInstanceGetters({
      state: store.state.integrations,
    });
    expect(getProductInstance()).toHaveProperty('fetchProduct');
    expect([getProductInstance('three'), getSearchInstance()]).toEqual([undefined, undefined]);
  });
});
