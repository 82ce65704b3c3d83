import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import type { Sdk } from '@framework/commerce-integration/operations/operations';
import type { CustomerAddressDeleteMutation } from '@framework/commerce-integration/operations/responses.generated';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';

const validateCustomerAddressDeleteMutation = ({ customerAddressDelete }: CustomerAddressDeleteMutation) =>
  pipe(
    validateHasPayload(customerAddressDelete, 'validateCustomerAddressDeleteMutation'),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
  );

export const createDestroyAddressBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerAddressDelete),
    withMapInput((args: { id: string }) => withCustomerAccessToken(store)(args)),
    withMapOutput(async (response: CustomerAddressDeleteMutation) =>
      pipe(
        response,
        validateCustomerAddressDeleteMutation,
        mapOk(({ deletedCustomerAddressId }) => ({ id: deletedCustomerAddressId ?? '' })),
      ),
    ),
  );
