import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { toGlobalId } from '@framework/storefront-api/ids';
import { encodeForm } from '@framework/text/encodeForm';
import { fetchProducts } from '@/commerce/storefront/shop';
import { getLocale } from '@/core/locale/getLocale';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { isSearchResponse, isSuggestionsResponse, toResultPage } from './results';
import { keywordToSearchaniseParams, productQueryToSearchaniseParams } from './searchParameters';

/** Sends a request to the region's search service. */
async function request(path: string, params: object): Promise<unknown> {
  const { region } = await getLocale();
  const { apiKey, baseURL } = env.dataSource.shopify.shop[region].searchanise;
  const client = createHttpClient({
    baseURL,
    paramsSerializer: { serialize: (fields) => encodeForm(fields) },
  });
  const { data } = await client.get<unknown>(path, { params: { apiKey, output: 'json', ...params } });
  return data;
}

const toProductId = (id: string) => toGlobalId('Product', id);

/** Loads a page of results of a keyword search. The service only returns ids, so the shop is asked for the products. */
export async function search(query: ProductQuery): Promise<CorlaProductIndex> {
  const response = await request('/search', productQueryToSearchaniseParams(query));
  if (!isSearchResponse(response)) throw new Error('The search service gave no search result.');
  const ids = (response.items ?? []).map(({ product_id }) => toProductId(product_id));
  return toResultPage(response, query, await fetchProducts(ids));
}

export type Suggestions = {
  words: string[];
  products: { id: string; title: string }[];
  collections: string[];
};

/** Loads words, and the titles of products and collections, that match the beginning of a word. */
export async function fetchSuggestions(keyword: string): Promise<Suggestions> {
  const response = await request('/getresults', keywordToSearchaniseParams(keyword));
  if (!isSuggestionsResponse(response)) throw new Error('The search service gave no suggestions.');
  const { categories, items, suggestions } = response;
  return {
    words: suggestions ?? [],
    products: (items ?? []).map(({ product_id, title }) => ({
      id: toProductId(product_id),
      title: title ?? '',
    })),
    collections: (categories ?? []).map(({ title }) => title ?? ''),
  };
}
