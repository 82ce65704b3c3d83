import { buildConfigureDataSourceFn, type OverrideOf } from '../chain/dataSourceFn';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { createDestroyAddressBuilder } from './destroyAddress';
import { createFetchAddressesBuilder } from './fetchAddresses';
import { createCreateAccountAddressBuilder, createUpdateAddressBuilder } from './saveAddress';

export type AddressOverrides = {
  create?: OverrideOf<typeof createCreateAccountAddressBuilder>;
  destroy?: OverrideOf<typeof createDestroyAddressBuilder>;
  fetchMany?: OverrideOf<typeof createFetchAddressesBuilder>;
  update?: OverrideOf<typeof createUpdateAddressBuilder>;
};

export const createAccountAddressesDataSource = (
  sdk: Sdk,
  store: IntegrationStore,
  overrides: AddressOverrides = {},
) => ({
  create: buildConfigureDataSourceFn(createCreateAccountAddressBuilder(sdk, store))(overrides.create),
  destroy: buildConfigureDataSourceFn(createDestroyAddressBuilder(sdk, store))(overrides.destroy),
  fetchMany: buildConfigureDataSourceFn(createFetchAddressesBuilder(sdk, store))(overrides.fetchMany),
  update: buildConfigureDataSourceFn(createUpdateAddressBuilder(sdk, store))(overrides.update),
});
