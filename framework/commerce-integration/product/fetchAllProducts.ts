import { fail, mapOk, ok, pipe } from '@framework/results/results';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { InvalidProductFragment } from '../chain/failures';
import type { Sdk } from '../operations/operations';
import type { ProductsByIdsQuery, ProductsByIdsQueryVariables } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { normalizeBasicProduct } from './normalizeBasicProduct';

const HANDLES_UNSUPPORTED = {
  errors: [{ message: 'Fetching multiple products by handle is not supported' }],
};

const fetchProductNodes =
  (sdk: Sdk) =>
  async ({ ids, ...rest }: ProductsByIdsQueryVariables): Promise<ProductsByIdsQuery> => ({
    nodes: await fetchNodes(ids, (batch) => sdk.productsByIds({ ids: batch, ...rest })),
  });

/** Leaves out ids that match no product. Fails if none matches. */
function validateFetchAllProducts({ nodes }: ProductsByIdsQuery) {
  const products = nodes.flatMap((node) => (node?.__typename === 'Product' ? [node] : []));
  return products.length > 0 ? ok(products) : fail(InvalidProductFragment);
}

/** Loads several products by global id, with the fields of listed products. */
export const createFetchAllProductsBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(fetchProductNodes(sdk)),
    withMapInput(async ({ ids }: { ids: string[] }) =>
      ids.every(isResourceId)
        ? withAccessScopes(store)({ ids: ids.map(decodeId) })
        : fail(HANDLES_UNSUPPORTED),
    ),
    withMapOutput(async (response: ProductsByIdsQuery) =>
      pipe(
        response,
        validateFetchAllProducts,
        mapOk((products) => products.map(normalizeBasicProduct)),
      ),
    ),
  );
