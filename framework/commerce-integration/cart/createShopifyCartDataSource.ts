import { buildConfigureDataSourceFn, type OverrideOf } from '../chain/dataSourceFn';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import {
  createAddCartItemBuilder,
  createRemoveCartItemBuilder,
  createUpdateCartItemBuilder,
} from './changeCart';
import { createFetchCartBuilder } from './fetchCart';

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
