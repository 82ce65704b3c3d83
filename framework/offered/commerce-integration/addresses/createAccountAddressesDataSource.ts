import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { mapOk, pipe } from '@framework/results/results';
import { validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { SavedAddressesQuery } from '../operations/responses.generated';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { createDestroyAddressBuilder } from './destroyAddress';
import { normalizeAddresses } from './normalizeAddress';
import { createCreateAccountAddressBuilder, createUpdateAddressBuilder } from './saveAddress';

/** Loads the customer's saved addresses, 100 at most. */
const createFetchAddressesBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.savedAddresses),
    withMapInput(() => withCustomerAccessToken(store)({})),
    withMapOutput(async ({ customer }: SavedAddressesQuery) =>
      pipe(validateHasPayload(customer, 'validateSavedAddressesQuery'), mapOk(normalizeAddresses)),
    ),
  );

export type AddressOverrides = {
  create?: OverrideOf<typeof createCreateAccountAddressBuilder>;
  destroy?: OverrideOf<typeof createDestroyAddressBuilder>;
  fetchMany?: OverrideOf<typeof createFetchAddressesBuilder>;
  update?: OverrideOf<typeof createUpdateAddressBuilder>;
};

export const createAccountAddressesDataSource = (
  sdk: Sdk,
  store: CustomerStore,
  overrides: AddressOverrides = {},
) => ({
  create: buildConfigureDataSourceFn(createCreateAccountAddressBuilder(sdk, store))(overrides.create),
  destroy: buildConfigureDataSourceFn(createDestroyAddressBuilder(sdk, store))(overrides.destroy),
  fetchMany: buildConfigureDataSourceFn(createFetchAddressesBuilder(sdk, store))(overrides.fetchMany),
  update: buildConfigureDataSourceFn(createUpdateAddressBuilder(sdk, store))(overrides.update),
});
