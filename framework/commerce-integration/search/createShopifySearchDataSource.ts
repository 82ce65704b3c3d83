import { ok, pipe } from '@framework/results/results';
import {
  buildConfigureDataSourceFn,
  dataSourceFnBuilder,
  type OverrideOf,
  withMapInput,
  withMapOutput,
} from '../chain/dataSourceFn';
import { NOT_IMPLEMENTED } from '../chain/notImplemented';
import type { Sdk } from '../operations/operations';
import type { IntegrationStore } from '../store/initializeStore';
import { createPredictProducts, type Prediction } from './createPredictProducts';
import { createFetchProductIndexBuilder } from './fetchProductIndex';
import { createFetchProductResultsBuilder } from './fetchProductResults';

const createFetchProductSuggestionsBuilder = (baseUrl: string) =>
  pipe(
    dataSourceFnBuilder(createPredictProducts(baseUrl)),
    withMapInput(async (query: string) => ok({ query })),
    withMapOutput(async (predictions: Prediction[]) =>
      ok(predictions.map(({ id, body }) => ({ value: body, id: String(id) }))),
    ),
  );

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
