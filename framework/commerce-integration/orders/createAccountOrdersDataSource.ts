import { buildConfigureDataSourceFn, type OverrideOf } from '../chain/dataSourceFn';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { createFetchManyOrdersBuilder } from './fetchManyOrders';
import { createFetchOrderBuilder } from './fetchOrder';

export type OrdersOverrides = {
  fetch?: OverrideOf<typeof createFetchOrderBuilder>;
  fetchMany?: OverrideOf<typeof createFetchManyOrdersBuilder>;
};

export const createAccountOrdersDataSource = (
  sdk: Sdk,
  store: IntegrationStore,
  overrides: OrdersOverrides = {},
) => ({
  fetch: buildConfigureDataSourceFn(createFetchOrderBuilder(sdk, store))(overrides.fetch),
  fetchMany: buildConfigureDataSourceFn(createFetchManyOrdersBuilder(sdk, store))(overrides.fetchMany),
});
