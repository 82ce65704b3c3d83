import { fail, mapOk, ok, pipe } from '@framework/results/results';
import { ProductSortKeys } from '@framework/storefront-api/enumerations';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/parseSort';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { InvalidProductResultsFragment } from '../chain/failures';
import type { Sdk } from '../operations/operations';
import type { SearchQuery } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import type { ProductResultsQuery } from './CommerceProductIndex';
import { normalizeProductResults } from './normalizeProductResults';

const validateSearchQuery = ({ products }: SearchQuery) =>
  products.edges ? ok(products) : fail(InvalidProductResultsFragment);

/** Loads one page of the products in the whole store that match a search term. */
export const createFetchProductResultsBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.search),
    withMapInput(({ searchTerm, pageData = {}, sortBy }: ProductResultsQuery) =>
      withAccessScopes(store)({
        query: searchTerm,
        ...parseSort(sortBy, ProductSortKeys),
        ...pagination(pageData),
      }),
    ),
    withMapOutput(async (response: SearchQuery, query: ProductResultsQuery) =>
      pipe(
        response,
        validateSearchQuery,
        mapOk((products) => normalizeProductResults(products, query)),
      ),
    ),
  );
