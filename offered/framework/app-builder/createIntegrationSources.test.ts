import { createIntegrationSources } from './createIntegrationSources';

const record = (id: number, type: string, name: string, ...settings: (readonly [string, unknown])[]) => ({
  id,
  integration: { value: name, integration_type: { name: type } },
  integration_setting_values: settings.map(([key, value]) => ({
    integration_setting_option: { value: key },
    value,
  })),
});

test('each integration of a known domain has a source, and a repeated setting overrides the earlier one', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  let getters: Record<string, (id?: string) => unknown> = {};
  const create = (
    { region }: Readonly<Record<string, unknown>>,
    options: { instanceGetters: typeof getters },
  ) => {
    if (!region) throw new Error('Which region?');
    getters = options.instanceGetters;
    return { region };
  };
  const sources = createIntegrationSources(
    [
      record(6, 'payment', 'shop', ['region', 'US']),
      record(7, 'product-domain', 'shop', ['region', 'US'], ['region', 'FR']),
      record(8, 'product-domain', 'shop'),
      record(9, 'product-domain', 'shop', ['region', 'JP']),
      record(10, 'product-domain', 'another shop', ['region', 'JP']),
      record(11, 'constructor-domain', 'shop', ['region', 'US']),
    ],
    [{ implementationName: 'shop', domains: ['payment', 'product'], create }],
  );
  expect(sources).toEqual({ product: { 7: { region: 'FR' }, 9: { region: 'JP' } } });
  expect(log).toHaveBeenCalledTimes(1);
  const { getProductInstance: find, getSearchInstance: findSearch } = getters;
  expect([find?.(), find?.('9')]).toEqual([{ region: 'FR' }, { region: 'JP' }]);
  expect([find?.('8'), findSearch?.()]).toEqual([undefined, undefined]);
  log.mockRestore();
});
