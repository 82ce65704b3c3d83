import {
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { NOT_IMPLEMENTED } from '@framework/commerce-integration/chain/notImplemented';
import { validateHasId } from '@framework/commerce-integration/chain/validation';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { flatMap, mapOk, ok, pipe } from '@framework/results/results';
import { buildHookedDataSourceFn, withOnFailure } from '../chain/hooks';
import { validateHasNoGraphQLErrors, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerQuery, CustomerRecoverMutation } from '../operations/responses.generated';
import { removeCustomerAccessToken, withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { createCreateAccountBuilder } from './createAccount';
import { createLoginBuilder } from './login';
import { createLogoutBuilder } from './logout';
import { normalizeAccount } from './normalizeAccount';
import { toSuccess } from './toSuccess';
import { createUpdateAccountBuilder, createUpdatePasswordBuilder } from './updateAccount';

const validateCustomerRecoverMutation = ({ customerRecover }: CustomerRecoverMutation) =>
  pipe(
    validateHasPayload(customerRecover, 'validateCustomerRecoverMutation'),
    flatMap(validateHasNoGraphQLErrors(({ customerUserErrors }) => customerUserErrors)),
  );

/** Requests an e-mail with which the customer can reset their password. */
const createResetPasswordBuilder = (sdk: Sdk) =>
  pipe(
    dataSourceFnBuilder(sdk.customerRecover),
    withMapInput(async (args: { email: string }) => ok(args)),
    withMapOutput(async (response: CustomerRecoverMutation) =>
      pipe(response, validateCustomerRecoverMutation, mapOk(toSuccess)),
    ),
  );

/** Loads the customer's account. Signs the customer out if it cannot be loaded. */
const createFetchAccountBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customer),
    withMapInput(() => pipe(withAccessScopes(store)({}), flatMapAsync(withCustomerAccessToken(store)))),
    withMapOutput(async ({ customer }: CustomerQuery) =>
      pipe(validateHasId(customer), mapOk(normalizeAccount)),
    ),
    withOnFailure(() => removeCustomerAccessToken(store)),
  );

export type AccountOverrides = {
  create?: OverrideOf<typeof createCreateAccountBuilder>;
  fetch?: OverrideOf<typeof createFetchAccountBuilder>;
  login?: OverrideOf<typeof createLoginBuilder>;
  logout?: OverrideOf<typeof createLogoutBuilder>;
  resetPassword?: OverrideOf<typeof createResetPasswordBuilder>;
  update?: OverrideOf<typeof createUpdateAccountBuilder>;
  updatePassword?: OverrideOf<typeof createUpdatePasswordBuilder>;
};

export const createAccountDataSource = (
  sdk: Sdk,
  store: CustomerStore,
  overrides: AccountOverrides = {},
) => ({
  create: buildHookedDataSourceFn(createCreateAccountBuilder(sdk, store))(overrides.create),
  destroy: NOT_IMPLEMENTED,
  fetch: buildHookedDataSourceFn(createFetchAccountBuilder(sdk, store))(overrides.fetch),
  login: buildHookedDataSourceFn(createLoginBuilder(sdk, store))(overrides.login),
  logout: buildHookedDataSourceFn(createLogoutBuilder(sdk, store))(overrides.logout),
  resetPassword: buildHookedDataSourceFn(createResetPasswordBuilder(sdk))(overrides.resetPassword),
  update: buildHookedDataSourceFn(createUpdateAccountBuilder(sdk, store))(overrides.update),
  updatePassword: buildHookedDataSourceFn(createUpdatePasswordBuilder(sdk, store))(overrides.updatePassword),
});
