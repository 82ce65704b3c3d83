import { ok, pipe } from '@framework/results/results';
import { dataSourceFnBuilder, withMapInput, withMapOutput } from '../chain/dataSourceFn';
import { createPredictProducts } from './createPredictProducts';

export const createFetchProductSuggestionsBuilder = (baseUrl: string) =>
  pipe(
    dataSourceFnBuilder(createPredictProducts(baseUrl)),
    withMapInput(async (query: string) => ok({ query })),
    withMapOutput(async (predictions: { id: number | string; body: string }[]) =>
      ok(predictions.map(({ id, body }) => ({ value: body, id: String(id) }))),
    ),
  );
