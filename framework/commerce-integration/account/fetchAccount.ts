import { flatMapAsync, mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput, withOnFailure } from '../chain/dataSourceFn';
import { validateHasId } from '../chain/validation';
import type { CustomerQuery } from '../operations/answers.generated';
import type { Sdk } from '../operations/operations';
import { removeCustomerAccessToken, withCustomerAccessToken } from '../store/customerAccessToken';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { normalizeAccount } from './normalizeAccount';

/** Reads the customer's account. A customer whose account cannot be read is signed out. */
export const createFetchAccountBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customer),
    withMapInput(() => pipe(withAccessScopes(store)({}), flatMapAsync(withCustomerAccessToken(store)))),
    withMapOutput(async ({ customer }: CustomerQuery) =>
      pipe(validateHasId(customer), mapOk(normalizeAccount)),
    ),
    withOnFailure(() => removeCustomerAccessToken(store)),
  );
