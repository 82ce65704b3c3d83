import { mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { validateHasPayload } from '../chain/validation';
import type { SavedAddressesQuery } from '../operations/answers.generated';
import type { Sdk } from '../operations/operations';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { IntegrationStore } from '../store/initializeStore';
import { normalizeAddresses } from './normalizeAddress';

/** Reads the customer's saved addresses, a hundred at most. */
export const createFetchAddressesBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.savedAddresses),
    withMapInput(() => withCustomerAccessToken(store)({})),
    withMapOutput(async ({ customer }: SavedAddressesQuery) =>
      pipe(validateHasPayload(customer, 'validateSavedAddressesQuery'), mapOk(normalizeAddresses)),
    ),
  );
