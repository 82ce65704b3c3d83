import type { AccountData } from '@framework/commerce-integration/account/CommerceAccount';
import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { validateHasId } from '@framework/commerce-integration/chain/validation';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { InvalidCustomerFragment } from '../chain/failures';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerCreateMutation } from '../operations/responses.generated';
import type { CustomerStore } from '../store/customerStore';
import { denormalizeAccountData } from './denormalizeAccountData';
import { normalizeAccount } from './normalizeAccount';

const validateCustomerCreateMutation = ({ customerCreate }: CustomerCreateMutation) =>
  pipe(
    validateHasPayload(customerCreate, 'validateCustomerCreateMutation', InvalidCustomerFragment),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
    flatMap(validateHasNoGraphQLErrors(({ userErrors }) => userErrors)),
    flatMap(({ customer }) => validateHasId(customer)),
  );

/** Creates a customer account without signing the customer in. */
export const createCreateAccountBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerCreate),
    withMapInput(({ account, password }: { account: AccountData; password: string }) =>
      withAccessScopes(store)({ input: { ...denormalizeAccountData(account), password } }),
    ),
    withMapOutput(async (response: CustomerCreateMutation) =>
      pipe(response, validateCustomerCreateMutation, mapOk(normalizeAccount)),
    ),
  );
