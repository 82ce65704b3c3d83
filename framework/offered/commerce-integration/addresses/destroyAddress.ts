import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerAddressDeleteMutation } from '../operations/responses.generated';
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
