import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { encodeForm } from '@framework/text/encodeForm';
import { connectApp } from '@services/testing/connectApp';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { isSearchResponse, toResultPage } from './results';
import { fetchSuggestions, search } from './search';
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

  test.each([
    [page, { page: 3, hasPrevPage: true, hasNextPage: true, limit: 40 }],
    [
      { ...page, startIndex: 120, currentItemCount: 10 },
      { page: 4, hasPrevPage: true, hasNextPage: false },
    ],
    [
      { ...page, startIndex: 0 },
      { page: 1, hasPrevPage: false, hasNextPage: true },
    ],
    [{ ...page, currentItemCount: 0 }, { hasNextPage: false }],
  ])('its pages are counted from 1, and end with an empty one: %j', (response, pageData) => {
    expect(toResultPage(response, {}, [])).toMatchObject({ pageData, total: 130 });
  });

  test('only facets with values to select become filters, and selected values are marked', () => {
    const facets = [
      { attribute: 'vendor', title: 'Brand', type: 'select', buckets: [{ value: 'Corla', count: 3 }] },
      { attribute: 'price', title: 'Price', type: 'slider', buckets: [{ from: 10, to: 90 }] },
      { attribute: 'size', title: 'Size', type: 'select' },
    ];
    expect(isSearchResponse({ ...page, facets })).toBe(true);
    const value = { count: 3, isSelected: true, label: 'Corla', value: 'Corla' };
    const query = { refinements: { vendor: ['Corla'] } };
    expect(toResultPage({ ...page, facets }, query, []).refinements).toEqual([
      { id: 'vendor', label: 'Brand', values: [value] },
    ]);
  });

  test('marks the current sort order', () => {
    const getSelected = (query: ProductQuery) =>
      toResultPage(page, query, []).sortingOptions?.flatMap(({ id, isSelected }) => (isSelected ? id : []));
    expect([getSelected({}), getSelected({ sortBy: 'price desc' })]).toEqual([
      ['relevance desc'],
      ['price desc'],
    ]);
  });
});

describe('in the shop', () => {
  const services = connectApp();

  const countRequests = async (service: string) =>
    (await services.getReceivedRequests()).filter((request) => request.service === service).length;

  test('a page of results takes one request to the service and one to the shop', async () => {
    const before = [await countRequests('search'), await countRequests('storefront')];
    const query = { keyword: 'runner', limit: 10, refinements: { stock_status: ['In Stock'] } };
    const index = await search(query);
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

    const next = await search({ ...query, ...index.pageData });
    expect(next.pageData?.page).toBe(2);
    expect(next.products.map(({ id }) => id)).not.toContain(index.products[0]?.id);
  });

  test('a product whose larger sizes cost more has a minimum and a maximum price', async () => {
    const { products } = await search({ keyword: 'candle' });
    const ranged = products.filter(({ price }) => !price);
    expect(ranged).not.toEqual([]);
    expect(ranged.filter(({ maxPrice, minPrice }) => !minPrice || !maxPrice)).toEqual([]);
  });

  test('member products are hidden from guests, but still counted', async () => {
    const { products, total } = await search({ keyword: 'Early Access', limit: 50 });
    expect(total).toBeGreaterThan(products.length);
  });

  test('a failing service, or an invalid response, does not count as an empty result', async () => {
    await services.intercept({ service: 'search', status: 500, times: 1 });
    await expect(search({ keyword: 'runner' })).rejects.toMatchObject({ response: { status: 500 } });
    await services.intercept({ service: 'search', status: 200, body: { error: 'BUSY' }, times: 1 });
    await expect(search({ keyword: 'runner' })).rejects.toThrow('no search result');
  });

  test('Japanese words return suggestions from the Japanese shop', async () => {
    await setStorageValue(AsyncStorageKeys.Region, 'JP');
    const suggestions = await fetchSuggestions('スニーカー');
    expect(suggestions.collections[0]).toBe('メンズ スニーカー');
    expect(suggestions.products[0]?.id).toMatch(/^gid:\/\/shopify\/Product\/\d+$/);
  });
});
