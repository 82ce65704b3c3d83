import { flatMap, mapOk, ok, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { CustomerRecoverMutation } from '../operations/answers.generated';
import type { Sdk } from '../operations/operations';
import { toSuccess } from './toSuccess';

const validateCustomerRecoverMutation = ({ customerRecover }: CustomerRecoverMutation) =>
  pipe(
    validateHasPayload(customerRecover, 'validateCustomerRecoverMutation'),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
  );

/** Makes the storefront send the customer an e-mail with which they can set a new password. */
export const createResetPasswordBuilder = (sdk: Sdk) =>
  pipe(
    dataSourceFnBuilder(sdk.customerRecover),
    withMapInput(async (args: { email: string }) => ok(args)),
    withMapOutput(async (answer: CustomerRecoverMutation) =>
      pipe(answer, validateCustomerRecoverMutation, mapOk(toSuccess)),
    ),
  );
