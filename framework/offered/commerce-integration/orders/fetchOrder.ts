import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { validateHasId } from '@framework/commerce-integration/chain/validation';
import type { OrderDetailsByIdQuery } from '@framework/commerce-integration/operations/responses.generated';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { flatMap, mapOk, pipe } from '@framework/results/results';
import { validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { CustomerStore } from '../store/customerStore';
import { normalizeOrder } from './normalizeOrder';

/** Fails if the id belongs to a record other than an order. */
const validateOrderDetailsByIdQuery = ({ node }: OrderDetailsByIdQuery) =>
  pipe(
    validateHasPayload(node, 'validateOrderDetailsByIdQuery'),
    flatMap((record) => validateHasId(record.__typename === 'Order' ? record : undefined)),
  );

export const createFetchOrderBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.orderDetailsById),
    withMapInput((args: { id: string }) =>
      pipe(withAccessScopes(store)(args), flatMapAsync(withCustomerAccessToken(store))),
    ),
    withMapOutput(async (response: OrderDetailsByIdQuery) =>
      pipe(response, validateOrderDetailsByIdQuery, mapOk(normalizeOrder)),
    ),
  );
