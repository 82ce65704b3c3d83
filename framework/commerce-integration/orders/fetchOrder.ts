import { flatMap, flatMapAsync, mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { validateHasId, validateHasPayload } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { OrderDetailsByIdQuery } from '../operations/responses.generated';
import { withCustomerAccessToken } from '../store/customerAccessToken';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { normalizeOrder } from './normalizeOrder';

/** Fails if the id belongs to a record other than an order. */
const validateOrderDetailsByIdQuery = ({ node }: OrderDetailsByIdQuery) =>
  pipe(
    validateHasPayload(node, 'validateOrderDetailsByIdQuery'),
    flatMap((record) => validateHasId(record.__typename === 'Order' ? record : undefined)),
  );

export const createFetchOrderBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.orderDetailsById),
    withMapInput((args: { id: string }) =>
      pipe(withAccessScopes(store)(args), flatMapAsync(withCustomerAccessToken(store))),
    ),
    withMapOutput(async (response: OrderDetailsByIdQuery) =>
      pipe(response, validateOrderDetailsByIdQuery, mapOk(normalizeOrder)),
    ),
  );
