import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { withOnFailure, withOnSuccess } from '../chain/hooks';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerAccessTokenDeleteMutation } from '../operations/responses.generated';
import { removeCustomerAccessToken, withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { toSuccess } from './toSuccess';

const validateCustomerAccessTokenDeleteMutation = ({
  customerAccessTokenDelete,
}: CustomerAccessTokenDeleteMutation) =>
  pipe(
    validateHasPayload(customerAccessTokenDelete, 'validateCustomerAccessTokenDeleteMutation'),
    flatMap(validateHasNoGraphQLErrors(({ userErrors }) => userErrors)),
  );

/** Signs the customer out. The token is removed from the device even if the storefront fails to revoke it. */
export const createLogoutBuilder = (sdk: Sdk, store: CustomerStore) => {
  const removeToken = () => removeCustomerAccessToken(store);
  return pipe(
    dataSourceFnBuilder(sdk.customerAccessTokenDelete),
    withMapInput(() => withCustomerAccessToken(store)({})),
    withMapOutput(async (response: CustomerAccessTokenDeleteMutation) =>
      pipe(response, validateCustomerAccessTokenDeleteMutation, mapOk(toSuccess)),
    ),
    withOnSuccess(removeToken),
    withOnFailure(removeToken),
  );
};
