import { flatMap, flatMapAsync, mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput, withOnSuccess } from '../chain/dataSourceFn';
import { validateHasId, validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerUpdateMutation } from '../operations/responses.generated';
import { setCustomerAccessToken, withCustomerAccessToken } from '../store/customerAccessToken';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { type AccountData, denormalizeAccountData } from './denormalizeAccountData';
import { normalizeAccount } from './normalizeAccount';
import { toSuccess } from './toSuccess';

const validateCustomerUpdateMutation = ({ customerUpdate }: CustomerUpdateMutation) =>
  pipe(
    validateHasPayload(customerUpdate, 'validateCustomerUpdateMutation'),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
    flatMap(({ customer }) => validateHasId(customer)),
  );

export const createUpdateAccountBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerUpdate),
    withMapInput(({ account }: { account: AccountData }) =>
      pipe(
        withAccessScopes(store)({ customer: denormalizeAccountData(account) }),
        flatMapAsync(withCustomerAccessToken(store)),
      ),
    ),
    withMapOutput(async (response: CustomerUpdateMutation) =>
      pipe(response, validateCustomerUpdateMutation, mapOk(normalizeAccount)),
    ),
  );

/** Sets a new password. That revokes all of the customer's tokens, so the new token from the response is stored. */
export const createUpdatePasswordBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerUpdate),
    withMapInput(({ password }: { password: string }) =>
      pipe(withAccessScopes(store)({ customer: { password } }), flatMapAsync(withCustomerAccessToken(store))),
    ),
    withMapOutput(async (response: CustomerUpdateMutation) =>
      pipe(response, validateCustomerUpdateMutation, mapOk(toSuccess)),
    ),
    withOnSuccess(async ({ customerUpdate }: CustomerUpdateMutation) => {
      const token = customerUpdate?.customerAccessToken;
      if (token) await setCustomerAccessToken(store, token);
    }),
  );
