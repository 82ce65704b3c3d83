import { fail, mapOk, ok, pipe } from '@framework/results/results';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { InvalidCategoryFragment } from '../chain/failures';
import { byIdOrHandle } from '../chain/globalIds';
import { validateHasId } from '../chain/validation';
import type { Sdk } from '../operations/operations';
import type { AllCategoriesQuery, CategoryQuery } from '../operations/responses.generated';
import type { IntegrationStore } from '../store/initializeStore';
import { withAccessScopes } from '../store/withAccessScopes';
import { normalizeCategory, normalizeRootCategory } from './normalizeCategory';

export type CategoryArgs = { id: string; query?: { limit?: number } };

const validateCategoryQuery = ({ collection }: CategoryQuery) =>
  validateHasId(collection?.__typename === 'Collection' ? collection : undefined, InvalidCategoryFragment);

const validateRootCategoryQuery = ({ collections }: AllCategoriesQuery) =>
  collections?.edges ? ok(collections.edges.map(({ node }) => node)) : fail(InvalidCategoryFragment);

/** Loads a collection by global id or handle. */
export const createFetchCategoryBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.category),
    withMapInput(({ id }: CategoryArgs) => withAccessScopes(store)(byIdOrHandle(id))),
    withMapOutput(async (response: CategoryQuery) =>
      pipe(response, validateCategoryQuery, mapOk(normalizeCategory)),
    ),
  );

/** Loads the store's first collections as the children of one root category. */
export const createFetchRootCategoryBuilder = (sdk: Sdk, store: IntegrationStore) =>
  pipe(
    dataSourceFnBuilder(sdk.allCategories),
    withMapInput(({ query }: CategoryArgs) =>
      withAccessScopes(store)({ first: query?.limit ?? DEFAULT_LIMIT }),
    ),
    withMapOutput(async (response: AllCategoriesQuery) =>
      pipe(response, validateRootCategoryQuery, mapOk(normalizeRootCategory)),
    ),
  );
