import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';

type Prediction = { id: number | string; body: string };

const isPrediction = (value: unknown): value is Prediction =>
  isObject(value) &&
  (typeof value.id === 'number' || typeof value.id === 'string') &&
  typeof value.body === 'string';

/** Reads the products from a response of the form `{resources: {results: {products}}}`. */
function readPredictions(response: unknown): Prediction[] {
  const resources = isObject(response) ? response.resources : undefined;
  const results = isObject(resources) ? resources.results : undefined;
  const products = isObject(results) ? results.products : undefined;
  if (!Array.isArray(products) || !products.every(isPrediction)) {
    throw new Error('Invalid response for product suggestions.');
  }
  return products;
}

/** Suggests products while the shopper types. The suggestions come from the shop's website, which needs no token. */
export function createFetchProductSuggestions(baseUrl: string) {
  const client = createHttpClient({ baseURL: baseUrl });
  return async (searchTerm: string) => {
    const params = { q: searchTerm, 'resources[type]': 'product' };
    const { data } = await client.get<unknown>('/search/suggest.json', { params });
    return readPredictions(data).map(({ id, body }) => ({ value: body, id: String(id) }));
  };
}
