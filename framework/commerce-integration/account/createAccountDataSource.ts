import { buildConfigureDataSourceFn, type OverrideOf } from '../chain/dataSourceFn';
import { NOT_IMPLEMENTED } from '../chain/notImplemented';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { createCreateAccountBuilder } from './createAccount';
import { createFetchAccountBuilder } from './fetchAccount';
import { createLoginBuilder } from './login';
import { createLogoutBuilder } from './logout';
import { createResetPasswordBuilder } from './resetPassword';
import { createUpdateAccountBuilder, createUpdatePasswordBuilder } from './updateAccount';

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
  store: IntegrationStore,
  overrides: AccountOverrides = {},
) => ({
  create: buildConfigureDataSourceFn(createCreateAccountBuilder(sdk, store))(overrides.create),
  destroy: NOT_IMPLEMENTED,
  fetch: buildConfigureDataSourceFn(createFetchAccountBuilder(sdk, store))(overrides.fetch),
  login: buildConfigureDataSourceFn(createLoginBuilder(sdk, store))(overrides.login),
  logout: buildConfigureDataSourceFn(createLogoutBuilder(sdk, store))(overrides.logout),
  resetPassword: buildConfigureDataSourceFn(createResetPasswordBuilder(sdk))(overrides.resetPassword),
  update: buildConfigureDataSourceFn(createUpdateAccountBuilder(sdk, store))(overrides.update),
  updatePassword: buildConfigureDataSourceFn(createUpdatePasswordBuilder(sdk, store))(
    overrides.updatePassword,
  ),
});
