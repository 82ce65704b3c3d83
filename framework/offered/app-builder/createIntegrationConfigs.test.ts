import { startIntegrations } from '@framework/app-builder/integrations/testing/startIntegrations';
import { createInstanceGetters, createIntegrationConfigs } from './createIntegrationConfigs';

const record = (type: string, name: string, settings: Record<string, unknown> = {}) => ({
  id: 7,
  integration: { value: name, integration_type: { name: type } },
  integration_setting_values: Object.entries(settings).map(([key, value]) => ({
    integration_setting_option: { value: key },
    value,
  })),
});

test('only integrations of known domains configure instances, and a repeated setting overrides the earlier one', () => {
  const store = startIntegrations('product', {});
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

test('the data source of an instance is found by its id, or else the first one', () => {
  const [north, south] = [{}, {}];
  const { state } = startIntegrations('product', { north, south });
  const { getProductInstance, getSearchInstance } = createInstanceGetters({ state: state.integrations });
  expect(getProductInstance()).toBe(north);
  expect(getProductInstance('south')).toBe(south);
  expect([getProductInstance('west'), getSearchInstance()]).toEqual([undefined, undefined]);
});
