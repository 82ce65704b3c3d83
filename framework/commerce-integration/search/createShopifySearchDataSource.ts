import { buildConfigureDataSourceFn, type OverrideOf } from '../chain/dataSourceFn';
import { NOT_IMPLEMENTED } from '../chain/notImplemented';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { createFetchProductIndexBuilder } from './fetchProductIndex';
import { createFetchProductResultsBuilder } from './fetchProductResults';
import { createFetchProductSuggestionsBuilder } from './fetchProductSuggestions';

export type SearchOverrides = {
  fetchProductIndex?: OverrideOf<typeof createFetchProductIndexBuilder>;
  fetchProductResults?: OverrideOf<typeof createFetchProductResultsBuilder>;
  fetchProductSuggestions?: OverrideOf<typeof createFetchProductSuggestionsBuilder>;
};

export const createShopifySearchDataSource = (
  sdk: Sdk,
  store: IntegrationStore,
  baseUrl: string,
  overrides: SearchOverrides = {},
) => ({
  fetchProductIndex: buildConfigureDataSourceFn(createFetchProductIndexBuilder(sdk, store))(
    overrides.fetchProductIndex,
  ),
  fetchProductResults: buildConfigureDataSourceFn(createFetchProductResultsBuilder(sdk, store))(
    overrides.fetchProductResults,
  ),
  fetchProductSuggestions: buildConfigureDataSourceFn(createFetchProductSuggestionsBuilder(baseUrl))(
    overrides.fetchProductSuggestions,
  ),
  fetchCategorySuggestions: NOT_IMPLEMENTED,
  fetchBrandSuggestions: NOT_IMPLEMENTED,
  fetchQuerySuggestions: NOT_IMPLEMENTED,
});
