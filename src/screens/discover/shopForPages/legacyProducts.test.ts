import { connectApp } from '@services/testing/connectApp';
import { connectStorefront } from '@services/testing/connectStorefront';
import { queryClient } from '@/core/query/queryClient';
import { fetchProductIndex, parseFilterGroups } from './legacyLists';
import { fetchCategory, fetchProduct } from './legacyProducts';

const services = connectApp();
beforeEach(() => queryClient.clear());

test('a product is the same whether it is loaded by handle, by id or by encoded id', async () => {
  const product = await fetchProduct('field-high-ecru');
  expect(product).toMatchObject({ handle: 'field-high-ecru', options: [{ id: 'Size', name: 'Size' }] });
  for (const id of [product.id, btoa(product.id)]) expect(await fetchProduct(id)).toEqual(product);
});

test('a product has the prices of its cheapest available size', async () => {
  const handle = 'kiln-scented-candle-sage';
  const read = async () => {
    queryClient.clear();
    const { originalPrice, price } = await fetchProduct(handle);
    return [price, originalPrice].map((money) => money?.value.toNumber());
  };
  const before = await read();
  await services.setValue('stock', { [`${handle}/190 g`]: 0 });
  expect([before, await read()]).toEqual([
    [27, 45],
    [41, 68],
  ]);
});

test('paging through a sorted collection, forward and back, returns every product', async () => {
  const query = { categoryId: 'mens-footwear', limit: 8, sortBy: 'PRICE DESC' };
  const first = await fetchProductIndex(query);
  const second = await fetchProductIndex({ ...query, nextCursor: first.nextCursor, page: 1 });
  expect(first).toMatchObject({ title: 'Mens Footwear', page: 0, hasPrevPage: false, hasNextPage: true });
  expect(second).toMatchObject({ page: 1, hasPrevPage: true, selectedSortingOption: 'PRICE DESC' });
  expect(second.sortingOptions).toContainEqual({ id: 'TITLE ASC', title: 'A-Z' });

  const getHandles = ({ products }: typeof first) => products.map(({ handle }) => handle);
  const both = await fetchProductIndex({ ...query, limit: 16 });
  expect([...getHandles(first), ...getHandles(second)]).toEqual(getHandles(both));
  const back = await fetchProductIndex({ ...query, prevCursor: second.prevCursor });
  expect(getHandles(back)).toEqual(getHandles(first));
});

test('a collection has the filters of all its products, even if there are hundreds', async () => {
  expect((await fetchProductIndex({ handle: 'mens-footwear', limit: 5 })).refinements).toMatchObject([
    { id: 'department', values: [{ value: 'mens' }, { value: 'wmns' }] },
    { id: 'category', values: [{ value: 'footwear' }] },
  ]);
  const { refinements } = await fetchProductIndex({ handle: 'everything', limit: 5 });
  const categories = refinements?.find(({ id }) => id === 'category')?.values;
  // The first of these products comes after hundreds of others.
  expect(categories).toContainEqual(expect.objectContaining({ value: 'headwear' }));
});

test.each([
  [
    '{"Brand":["Corla",32],"fit":"slim"}',
    [
      { id: 'Brand', title: 'BRAND', values: [{ title: 'Corla', value: 'corla' }] },
      { id: 'fit', title: 'FIT', values: [] },
    ],
  ],
  ['["Brand"]', []],
  ['{', []],
])('filter groups of %s', (value, groups) => {
  expect(parseFilterGroups(value)).toEqual(groups);
});

test('an unknown product, category or list fails', async () => {
  await expect(fetchProduct('no-such')).rejects.toThrow();
  await expect(fetchCategory('no-such')).rejects.toThrow('No category was returned');
  await expect(fetchProductIndex({ categoryId: 'no-such' })).rejects.toThrow('No product index was returned');
});

test('all categories are loaded, page by page', async () => {
  const shop = connectStorefront(services, 'US');
  const node = {
    id: 'gid://shopify/Collection/1',
    title: 'One',
    handle: 'one',
    description: '',
    image: null,
  };
  const createPage = (length: number, hasNextPage: boolean) => ({
    collections: {
      pageInfo: { hasNextPage },
      edges: Array.from({ length }, (_, index) => ({ cursor: `c${index}`, node })),
    },
  });
  await shop.mockResponse('allCategories', createPage(250, true));
  await shop.mockResponse('allCategories', createPage(2, false));
  expect(await fetchCategory()).toMatchObject({ title: 'All Categories', categories: { length: 252 } });
  expect(await shop.getSentVariables('allCategories')).toMatchObject([
    { first: 250 },
    { first: 250, after: 'c249' },
  ]);
});
