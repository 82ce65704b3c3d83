import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import type { CustomerOrderHistoryQuery } from '@framework/commerce-integration/operations/responses.generated';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { mapOk, pipe } from '@framework/results/results';
import { pagination } from '@framework/storefront-api/pagination';
import { validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { createFetchOrderBuilder } from './fetchOrder';
import { normalizeOrders } from './normalizeOrder';

const validateCustomerOrderHistoryQuery = ({ customer }: CustomerOrderHistoryQuery) =>
  validateHasPayload(customer?.orders?.edges, 'validateCustomerOrderHistoryQuery');

/** Loads the first page of the customer's orders. */
const createFetchManyOrdersBuilder = (sdk: Sdk, store: CustomerStore) =>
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
  store: CustomerStore,
  overrides: OrdersOverrides = {},
) => ({
  fetch: buildConfigureDataSourceFn(createFetchOrderBuilder(sdk, store))(overrides.fetch),
  fetchMany: buildConfigureDataSourceFn(createFetchManyOrdersBuilder(sdk, store))(overrides.fetchMany),
});
