import { mapOk, pipe } from '@framework/results/results';
import { withAllVariants } from '@framework/storefront-api/withAllVariants';
import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '../chain/dataSourceFn';
import { InvalidProductFragment } from '../chain/failures';
import { byIdOrHandle } from '../chain/globalIds';
import { validateHasId } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { ProductQuery, ProductQueryVariables } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { createFetchAllProductsBuilder } from './fetchAllProducts';
import {
  type CategoryArgs,
  createFetchCategoryBuilder,
  createFetchRootCategoryBuilder,
} from './fetchCategory';
import { STATIC_CATEGORY_ID } from './normalizeCategory';
import { normalizeProduct } from './normalizeProduct';

const validateProductQuery = ({ product }: ProductQuery) =>
  validateHasId(product?.__typename === 'Product' ? product : undefined, InvalidProductFragment);

const fetchWithAllVariants =
  (sdk: Sdk) =>
  async (variables: ProductQueryVariables): Promise<ProductQuery> => {
    const { product } = await sdk.product(variables);
    if (!product) return { product };
    return {
      product: await withAllVariants(product, (from) => sdk.productVariants({ ...variables, ...from })),
    };
  };

/** Loads a product with all its details by global id or handle. */
const createFetchProductBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(fetchWithAllVariants(sdk)),
    withMapInput(({ id }: { id: string }) => withAccessScopes(store)(byIdOrHandle(id))),
    withMapOutput(async (response: ProductQuery) =>
      pipe(response, validateProductQuery, mapOk(normalizeProduct)),
    ),
  );

export type ProductOverrides = {
  /** For the function that loads products by their ids. */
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
