import { localSettings } from '@config/local';
import { type Service, sendJson } from '@services/core/service';
import type { Product } from '@services/seed/catalog';
import { getTitle } from '@services/seed/descriptions';
import { convertPrice, formatAmount } from '@services/seed/prices';
import { detectLanguage, searchByText } from '@services/seed/textSearch';
import { filterProducts } from '@services/storefront/filters';
import { sortProducts } from '@services/storefront/sorting';
import { getId, getListedProducts, type Store, stores } from '@services/storefront/store';
import { listFacets, readFilters } from './facets';
import { suggestCategories, suggestPages, suggestPhrases } from './suggest';

const settings = localSettings(0);

const findStore = (apiKey: string | null): Store | undefined =>
  stores.find(({ kind, region }) => kind === 'shop' && apiKey === settings[`SEARCHANISE_API_KEY_${region}`]);

const getReduction = ({ price, wasPrice }: Product) => (wasPrice ? 1 - price / wasPrice : 0);

function sort(products: readonly Product[], key: string, isDescending: boolean, query: string) {
  const language = detectLanguage(query);
  switch (key) {
    case 'title':
      return sortProducts({ language }, products, 'TITLE', isDescending);
    case 'created':
      return sortProducts({ language }, products, 'CREATED', isDescending);
    case 'price':
      return sortProducts({ language }, products, 'PRICE', isDescending);
    case 'sales_amount':
      return sortProducts({ language }, products, 'BEST_SELLING', !isDescending);
    case 'discount':
      return products.toSorted((a, b) =>
        isDescending ? getReduction(b) - getReduction(a) : getReduction(a) - getReduction(b),
      );
    default:
      return products;
  }
}

function runSearch(store: Store, parameters: URLSearchParams) {
  const includes = (part: string) => parameters.get(part) === 'true';
  const query = parameters.get('q') ?? '';
  const market = { store, currency: store.currency, language: detectLanguage(query) };
  const matches = searchByText(getListedProducts(store), query);
  const filters = readFilters(parameters);
  const filtered = filterProducts(market, matches, filters);
  const sorted = sort(
    filtered,
    parameters.get('sortBy') ?? 'relevance',
    parameters.get('sortOrder') === 'desc',
    query,
  );
  const startIndex = Number(parameters.get('startIndex') ?? 0);
  const itemsPerPage = Number(parameters.get('maxResults') ?? 20);
  const page = sorted.slice(startIndex, startIndex + itemsPerPage);
  const items = page.map((product) => ({
    product_id: getId(store, 'Product', product.number).split('/').at(-1),
    title: getTitle(product, detectLanguage(query)),
    vendor: product.brand.name,
    price: formatAmount(convertPrice(store.currency, product.price)),
    link: `/products/${product.handle}`,
  }));
  return {
    totalItems: filtered.length,
    startIndex,
    itemsPerPage,
    currentItemCount: page.length,
    ...(includes('items') && { items }),
    ...(includes('suggestions') && { suggestions: suggestPhrases(query) }),
    ...(includes('categories') && { categories: suggestCategories(query, store) }),
    ...(includes('pages') && { pages: suggestPages(query, store) }),
    ...(includes('facets') && { facets: listFacets(market, matches, filters) }),
  };
}

/** Fakes the shop's product search. The key in a request identifies the store, whose product ids are returned. */
export const search: Service = {
  name: 'search',
  hosts: ['search'],
  handle({ url }, response) {
    if (url.pathname !== '/search' && url.pathname !== '/getresults') {
      return sendJson(response, { error: 'NOT_FOUND' }, 404);
    }
    const store = findStore(url.searchParams.get('apiKey'));
    if (!store) return sendJson(response, { error: 'INVALID_API_KEY' }, 403);
    sendJson(response, runSearch(store, url.searchParams));
  },
};
