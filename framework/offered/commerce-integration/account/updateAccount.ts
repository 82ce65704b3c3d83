import type { AccountData } from '@framework/commerce-integration/account/CommerceAccount';
import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { validateHasId } from '@framework/commerce-integration/chain/validation';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { withOnSuccess } from '../chain/hooks';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerUpdateMutation } from '../operations/responses.generated';
import { setCustomerAccessToken, withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { denormalizeAccountData } from './denormalizeAccountData';
import { normalizeAccount } from './normalizeAccount';
import { toSuccess } from './toSuccess';

const validateCustomerUpdateMutation = ({ customerUpdate }: CustomerUpdateMutation) =>
  pipe(
    validateHasPayload(customerUpdate, 'validateCustomerUpdateMutation'),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
    flatMap(({ customer }) => validateHasId(customer)),
  );

export const createUpdateAccountBuilder = (sdk: Sdk, store: CustomerStore) =>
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
export const createUpdatePasswordBuilder = (sdk: Sdk, store: CustomerStore) =>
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
