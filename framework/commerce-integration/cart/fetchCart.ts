import { flatMapAsync, mapOk, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import type { CartApiObjectByIdQuery } from '../operations/answers.generated';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { withCartId } from '../store/withCartId';
import { normalizeCart } from './normalizeCart';
import { validateCart } from './validateCart';

export const createFetchCartBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.cartApiObjectById),
    withMapInput(() =>
      pipe(
        withCartId(sdk, store)({}),
        flatMapAsync(({ cartId }) => withAccessScopes(store)({ id: cartId })),
      ),
    ),
    withMapOutput(async ({ cart }: CartApiObjectByIdQuery) => pipe(cart, validateCart, mapOk(normalizeCart))),
  );
