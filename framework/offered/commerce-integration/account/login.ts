import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMap, isOk, mapOk, pipe } from '@framework/results/results';
import type { RawResponse } from '@framework/storefront-api/graphQLClient';
import { InvalidCustomerFragment } from '../chain/failures';
import { withOnFailure, withOnSuccess } from '../chain/hooks';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerAccessTokenCreateMutation } from '../operations/responses.generated';
import { removeCustomerAccessToken, setCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { createAssociateCustomerToCartId } from './associateCart';
import { toSuccess } from './toSuccess';

type Response = RawResponse<CustomerAccessTokenCreateMutation>;

const CONTEXT = 'validateCustomerAccessTokenCreateMutation';

const validateCustomerAccessTokenCreateMutation = ({
  customerAccessTokenCreate,
}: CustomerAccessTokenCreateMutation) =>
  pipe(
    validateHasPayload(customerAccessTokenCreate, CONTEXT, InvalidCustomerFragment),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
    flatMap(({ customerAccessToken }) =>
      validateHasPayload(customerAccessToken, CONTEXT, InvalidCustomerFragment),
    ),
  );

/** Signs a customer in. On failure, the previous customer is signed out as well. */
export const createLoginBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerAccessTokenCreate),
    withMapInput(({ username, password }: { username: string; password: string }) =>
      withAccessScopes(store)({ input: { email: username, password } }),
    ),
    withMapOutput(async ({ data }: Response) => {
      const token = validateCustomerAccessTokenCreateMutation(data);
      if (!isOk(token)) return token;
      return mapOk(toSuccess)(await createAssociateCustomerToCartId(sdk, store)(token.ok));
    }),
    withOnSuccess(async ({ data }: Response) => {
      const token = data.customerAccessTokenCreate?.customerAccessToken;
      if (token) await setCustomerAccessToken(store, token);
    }),
    withOnFailure(() => removeCustomerAccessToken(store)),
  );
