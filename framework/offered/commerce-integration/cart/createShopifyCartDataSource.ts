import { normalizeCart } from '@framework/commerce-integration/cart/normalizeCart';
import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import type { CartApiObjectByIdQuery } from '@framework/commerce-integration/operations/responses.generated';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { mapOk, pipe } from '@framework/results/results';
import type { Sdk } from '../operations/operations';
import type { CustomerStore } from '../store/customerStore';
import { withCartId } from '../store/withCartId';
import {
  createAddCartItemBuilder,
  createRemoveCartItemBuilder,
  createUpdateCartItemBuilder,
} from './changeCart';
import { validateCart } from './validateCart';

const createFetchCartBuilder = (sdk: Sdk, store: CustomerStore) =>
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
  store: CustomerStore,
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
