import { buildConfigureDataSourceFn, type OverrideOf } from '../chain/dataSourceFn';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { createFetchAllProductsBuilder } from './fetchAllProducts';
import {
  type CategoryArgs,
  createFetchCategoryBuilder,
  createFetchRootCategoryBuilder,
} from './fetchCategory';
import { createFetchProductBuilder } from './fetchProduct';
import { STATIC_CATEGORY_ID } from './normalizeCategory';

export type ProductOverrides = {
  fetchAllProducts?: OverrideOf<typeof createFetchAllProductsBuilder>;
  fetchCategory?: OverrideOf<typeof createFetchCategoryBuilder>;
  fetchProduct?: OverrideOf<typeof createFetchProductBuilder>;
  fetchRootCategory?: OverrideOf<typeof createFetchRootCategoryBuilder>;
};

export function createShopifyProductDataSource(
  sdk: Sdk,
  store: IntegrationStore,
  overrides: ProductOverrides = {},
) {
  const fetchCategory = buildConfigureDataSourceFn(createFetchCategoryBuilder(sdk, store))(
    overrides.fetchCategory,
  );
  const fetchRootCategory = buildConfigureDataSourceFn(createFetchRootCategoryBuilder(sdk, store))(
    overrides.fetchRootCategory,
  );
  return {
    fetchAllProducts: buildConfigureDataSourceFn(createFetchAllProductsBuilder(sdk, store))(
      overrides.fetchAllProducts,
    ),
    fetchCategory: async (args: CategoryArgs) =>
      args.id === STATIC_CATEGORY_ID.root ? fetchRootCategory(args) : fetchCategory(args),
    fetchProduct: buildConfigureDataSourceFn(createFetchProductBuilder(sdk, store))(overrides.fetchProduct),
  };
}
