import { flatMapAsync, mapOk, pipe } from '@framework/results/results';
import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '../chain/dataSourceFn';
import type { Sdk } from '../operations/operations';
import type { CartApiObjectByIdQuery } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { withCartId } from '../store/withCartId';
import {
  createAddCartItemBuilder,
  createRemoveCartItemBuilder,
  createUpdateCartItemBuilder,
} from './changeCart';
import { normalizeCart } from './normalizeCart';
import { validateCart } from './validateCart';

const createFetchCartBuilder = (sdk: Sdk, store: IntegrationStore) =>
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

export type CartOverrides = {
  addCartItem?: OverrideOf<typeof createAddCartItemBuilder>;
  fetchCart?: OverrideOf<typeof createFetchCartBuilder>;
  removeCartItem?: OverrideOf<typeof createRemoveCartItemBuilder>;
  updateCartItem?: OverrideOf<typeof createUpdateCartItemBuilder>;
};

export const createShopifyCartDataSource = (
  sdk: Sdk,
  store: IntegrationStore,
  overrides: CartOverrides = {},
) => ({
  addCartItem: buildConfigureDataSourceFn(createAddCartItemBuilder(sdk, store))(overrides.addCartItem),
  fetchCart: buildConfigureDataSourceFn(createFetchCartBuilder(sdk, store))(overrides.fetchCart),
  removeCartItem: buildConfigureDataSourceFn(createRemoveCartItemBuilder(sdk, store))(
    overrides.removeCartItem,
  ),
  updateCartItem: buildConfigureDataSourceFn(createUpdateCartItemBuilder(sdk, store))(
    overrides.updateCartItem,
  ),
});
