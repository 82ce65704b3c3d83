import { mapOk, pipe } from '@framework/results/results';
import { ProductCollectionSortKeys } from '@framework/storefront-api/enumerations';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/parseSort';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { InvalidProductIndexFragment } from '../chain/failures';
import { byIdOrHandle } from '../chain/globalIds';
import { validateHasId } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { ProductIndexQuery as ProductIndexResponse } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import type { ProductIndexQuery } from './CommerceProductIndex';
import { normalizeProductIndex } from './normalizeProductIndex';
import { denormalizeFilters } from './refinements';

const validateProductIndexQuery = ({ collection }: ProductIndexResponse) =>
  validateHasId(
    collection?.__typename === 'Collection' ? collection : undefined,
    InvalidProductIndexFragment,
  );

/** Loads one page of a collection's products, filtered and sorted. */
export const createFetchProductIndexBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.productIndex),
    withMapInput(async ({ id, pageData = {}, refinements, sortBy }: ProductIndexQuery) =>
      withAccessScopes(store)({
        ...byIdOrHandle(id),
        ...pagination(pageData),
        ...parseSort(sortBy, ProductCollectionSortKeys),
        ...denormalizeFilters(refinements),
      }),
    ),
    withMapOutput(async (response: ProductIndexResponse, query: ProductIndexQuery) =>
      pipe(
        response,
        validateProductIndexQuery,
        mapOk((collection) => normalizeProductIndex(collection, query)),
      ),
    ),
  );
