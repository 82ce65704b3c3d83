import { ShopifyDataSource } from '@framework/commerce-datasource';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { env } from '@framework/env/env';
import { encodeForm } from '@framework/text/encodeForm';
import { connectApp } from '@services/testing/connectApp';
import { createCatalog } from '@/commerce/storefront/createCatalog';
import { corlaProductIndexLegacyToCorlaProductIndex } from '../products/legacy/productIndex';
import { isSearchResponse } from './responses';
import { responseToProductIndex, responseToSuggestions } from './results';
import { SearchaniseMixin } from './SearchaniseMixin';
import { keywordToSearchaniseParams, productQueryToSearchaniseParams } from './searchParameters';

describe('a search request', () => {
  test.each<[string, ProductQuery, object]>([
    ['the first page', { keyword: 'boot' }, { q: 'boot', startIndex: 0, maxResults: 20 }],
    ['page 0', { page: 0, limit: 40 }, { startIndex: 0, maxResults: 40 }],
    ['a later page', { page: 2, limit: 40 }, { startIndex: 80, maxResults: 40 }],
    ['a sort order', { sortBy: 'sales_amount desc' }, { sortBy: 'sales_amount', sortOrder: 'desc' }],
    ['a sort order without a direction', { sortBy: 'price' }, { sortBy: 'price', sortOrder: undefined }],
    [
      'a sort order with an invalid direction',
      { sortBy: 'price up' },
      { sortBy: 'price', sortOrder: undefined },
    ],
    ['no refinements', {}, { restrictBy: undefined }],
    [
      'refinements, empty groups left out',
      { refinements: { stock_status: ['In Stock'], vendor: [], size: ['9', '10'] } },
      { restrictBy: { stock_status: 'In Stock', size: '9|10' } },
    ],
  ])('%s', (_name, query, expected) => {
    expect(productQueryToSearchaniseParams(query)).toMatchObject(expected);
  });

  test('special characters are encoded in its URL', () => {
    expect(
      encodeForm({
        q: "men's tee (new)",
        restrictBy: { size: '9|10' },
        sortBy: undefined,
        items: true,
      }),
    ).toBe('q=men%27s%20tee%20%28new%29&restrictBy%5Bsize%5D=9%7C10&items=true');
    expect(encodeForm(keywordToSearchaniseParams('靴'))).toBe(
      'maxResults=8&restrictBy%5Bstock_status%5D=In%20Stock&items=true&suggestions=true&categories=true&pages=false&facets=false&q=%E9%9D%B4',
    );
  });
});

describe('a search response', () => {
  const page = { startIndex: 80, itemsPerPage: 40, currentItemCount: 40, totalItems: 130 };
  const sortingOptions = [{ id: 'relevance desc', title: 'Relevance' }];

  test.each([
    [page, { page: 3, hasPrevPage: true, hasNextPage: true, total: 130, limit: 40 }],
    [
      { ...page, startIndex: 120, currentItemCount: 10 },
      { page: 4, hasPrevPage: true, hasNextPage: false },
    ],
    [
      { ...page, startIndex: 0 },
      { page: 1, hasPrevPage: false, hasNextPage: true },
    ],
  ])('its pages are counted from 1: %j', (response, expected) => {
    expect(responseToProductIndex(response, {}, [], sortingOptions)).toMatchObject({
      ...expected,
      refinements: [],
      selectedSortingOption: 'relevance desc',
    });
  });

  test('only facets with values to select become filters', () => {
    const facets = [
      { attribute: 'vendor', title: 'Brand', type: 'select', buckets: [{ value: 'Corla', count: 3 }] },
      { attribute: 'price', title: 'Price', type: 'slider', buckets: [{ from: 10, to: 90 }] },
      { attribute: 'size', title: 'Size', type: 'select' },
    ];
    expect(isSearchResponse({ ...page, facets })).toBe(true);
    expect(responseToProductIndex({ ...page, facets }, {}, [], sortingOptions).refinements).toEqual([
      { id: 'vendor', title: 'Brand', values: [{ count: 3, title: 'Corla', value: 'Corla' }] },
    ]);
  });

  test('missing suggestions are left out', () => {
    expect(responseToSuggestions('boot', { items: [{ product_id: '7' }] })).toEqual({
      query: 'boot',
      keywordSuggestions: undefined,
      productSuggestions: { products: [{ productId: '7', title: '' }] },
    });
  });
});

describe('in the shop', () => {
  const services = connectApp();

  function createSource(region: 'US' | 'JP') {
    const store = env.dataSource.shopify.shop[region];
    const Source = SearchaniseMixin(ShopifyDataSource, {
      searchaniseConfig: store.searchanise,
      productIdToRequestId: (id) => `gid://shopify/Product/${id}`,
      categoryIdToRequestId: (id) => `gid://shopify/Collection/${id}`,
      fetchAllProducts: createCatalog(store).fetchAllProducts,
    });
    return new Source(store);
  }

  const countRequests = async (service: string) =>
    (await services.getReceivedRequests()).filter((request) => request.service === service).length;

  test('a page of results takes one request to the service and one to the shop', async () => {
    const source = createSource('US');
    const before = [await countRequests('search'), await countRequests('storefront')];
    const index = corlaProductIndexLegacyToCorlaProductIndex(
      await source.search('runner', { limit: 10, refinements: { stock_status: ['In Stock'] } }),
    );
    expect([await countRequests('search'), await countRequests('storefront')]).toEqual(
      before.map((count) => count + 1),
    );
    expect(index).toMatchObject({
      id: 'runner',
      handle: 'runner',
      pageData: { page: 1, limit: 10, hasNextPage: true },
    });
    expect(index.products).toHaveLength(10);
    expect(index.products[0]).toMatchObject({ type: 'reduced', newTitle: expect.stringContaining('Runner') });
    const stock = index.refinements?.find(({ id }) => id === 'stock_status')?.values;
    expect(stock?.map(({ label, isSelected }) => [label, isSelected])).toContainEqual(['In Stock', true]);

    const next = await source.search('runner', { limit: 10, page: index.pageData?.page });
    expect(next.page).toBe(2);
    expect(next.products.map(({ id }) => id)).not.toContain(index.products[0]?.id);
  });

  test('a product whose larger sizes cost more has a minimum and a maximum price', async () => {
    const index = corlaProductIndexLegacyToCorlaProductIndex(await createSource('US').search('candle', {}));
    const ranged = index.products.filter(({ price }) => !price);
    expect(ranged).not.toEqual([]);
    expect(ranged.filter(({ maxPrice, minPrice }) => !minPrice || !maxPrice)).toEqual([]);
  });

  test('member products are hidden from guests, but still counted', async () => {
    const { products, total } = await createSource('US').search('Early Access', { limit: 50 });
    expect(total).toBeGreaterThan(products.length);
  });

  test('Japanese words return suggestions from the Japanese shop', async () => {
    const suggestions = await createSource('JP').searchSuggestion('スニーカー');
    expect(suggestions.categorySuggestions?.categories[0]).toEqual({
      categoryId: expect.stringMatching(/^gid:\/\/shopify\/Collection\/\d+$/),
      title: 'メンズ スニーカー',
    });
    expect(suggestions.productSuggestions?.products[0]?.productId).toMatch(/^gid:\/\/shopify\/Product\/\d+$/);
  });

  test('a failing service, or an invalid response, does not count as an empty result', async () => {
    const source = createSource('US');
    await services.intercept({ service: 'search', status: 500, times: 1 });
    await expect(source.search('runner', {})).rejects.toMatchObject({ response: { status: 500 } });
    await services.intercept({ service: 'search', status: 200, body: { error: 'BUSY' }, times: 1 });
    await expect(source.search('runner', {})).rejects.toThrow('no search result');
  });
});
