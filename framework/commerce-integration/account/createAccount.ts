import { flatMap, mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { InvalidCustomerFragment } from '../chain/failures';
import { validateHasId, validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerCreateMutation } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { type AccountData, denormalizeAccountData } from './denormalizeAccountData';
import { normalizeAccount } from './normalizeAccount';

const validateCustomerCreateMutation = ({ customerCreate }: CustomerCreateMutation) =>
  pipe(
    validateHasPayload(customerCreate, 'validateCustomerCreateMutation', InvalidCustomerFragment),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
    flatMap(validateHasNoGraphQLErrors(({ userErrors }) => userErrors)),
    flatMap(({ customer }) => validateHasId(customer)),
  );

/** Creates a customer account without signing the customer in. */
export const createCreateAccountBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerCreate),
    withMapInput(({ account, password }: { account: AccountData; password: string }) =>
      withAccessScopes(store)({ input: { ...denormalizeAccountData(account), password } }),
    ),
    withMapOutput(async (response: CustomerCreateMutation) =>
      pipe(response, validateCustomerCreateMutation, mapOk(normalizeAccount)),
    ),
  );
