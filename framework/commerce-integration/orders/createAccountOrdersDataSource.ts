import { flatMapAsync, mapOk, pipe } from '@framework/results/results';
import { pagination } from '@framework/storefront-api/pagination';
import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '../chain/dataSourceFn';
import { validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { CustomerOrderHistoryQuery } from '../operations/responses.generated';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { createFetchOrderBuilder } from './fetchOrder';
import { normalizeOrders } from './normalizeOrder';

const validateCustomerOrderHistoryQuery = ({ customer }: CustomerOrderHistoryQuery) =>
  validateHasPayload(customer?.orders?.edges, 'validateCustomerOrderHistoryQuery');

/** Loads the first page of the customer's orders. */
const createFetchManyOrdersBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.customerOrderHistory),
    withMapInput(({ limit }: { limit?: number }) =>
      pipe(withAccessScopes(store)(pagination({ limit })), flatMapAsync(withCustomerAccessToken(store))),
    ),
    withMapOutput(async (response: CustomerOrderHistoryQuery) =>
      pipe(response, validateCustomerOrderHistoryQuery, mapOk(normalizeOrders)),
    ),
  );

export type OrdersOverrides = {
  fetch?: OverrideOf<typeof createFetchOrderBuilder>;
  fetchMany?: OverrideOf<typeof createFetchManyOrdersBuilder>;
};

export const createAccountOrdersDataSource = (
  sdk: Sdk,
  store: IntegrationStore,
  overrides: OrdersOverrides = {},
) => ({
  fetch: buildConfigureDataSourceFn(createFetchOrderBuilder(sdk, store))(overrides.fetch),
  fetchMany: buildConfigureDataSourceFn(createFetchManyOrdersBuilder(sdk, store))(overrides.fetchMany),
});
