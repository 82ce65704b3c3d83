import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { connectStorefront } from '@services/testing/connectStorefront';
import { createLegacyShop } from './legacyShop';
import { createStoreClient } from './storeClients';

/* The legacy records of published pages. */

const services = connectApp();
const source = createLegacyShop(createStoreClient(env.dataSource.shopify.shop.US));

test('a product is the same whether it is loaded by handle, by id or by encoded id', async () => {
  const product = await source.fetchProduct('field-high-ecru');
  expect(product).toMatchObject({ handle: 'field-high-ecru', options: [{ id: 'Size' }] });
  for (const id of [product.id, btoa(product.id)]) expect(await source.fetchProduct(id)).toEqual(product);
});

test('paging through a sorted collection, forward and back, returns every product', async () => {
  const query = { categoryId: 'mens-footwear', limit: 8, sortBy: 'PRICE DESC' };
  const first = await source.fetchProductIndex(query);
  const second = await source.fetchProductIndex({ ...query, nextCursor: first.nextCursor, page: 1 });
  expect(first).toMatchObject({ title: 'Mens Footwear', page: 0, hasPrevPage: false, hasNextPage: true });
  expect(second).toMatchObject({ page: 1, hasPrevPage: true, selectedSortingOption: 'PRICE DESC' });
  expect(second.sortingOptions).toContainEqual({ id: 'TITLE ASC', title: 'A-Z' });

  const getHandles = ({ products }: typeof first) => products.map(({ handle }) => handle);
  const both = await source.fetchProductIndex({ ...query, limit: 16 });
  expect([...getHandles(first), ...getHandles(second)]).toEqual(getHandles(both));
  const back = await source.fetchProductIndex({ ...query, prevCursor: second.prevCursor });
  expect(getHandles(back)).toEqual(getHandles(first));
});

test('an unknown product or category fails with an error that contains its id', async () => {
  await expect(source.fetchProduct('no-such')).rejects.toMatchObject({
    message: 'No product was returned',
    data: { id: 'no-such' },
  });
  await expect(source.fetchCategory('no-such')).rejects.toThrow('No category was returned');
  await expect(source.fetchProductIndex({ categoryId: 'no-such' })).rejects.toMatchObject({
    message: 'No product index was returned',
    data: { query: { categoryId: 'no-such' } },
  });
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
  const all = await source.fetchCategory();
  expect(all).toMatchObject({ title: 'All Categories', categories: { length: 252 } });
  expect(await shop.getSentVariables('allCategories')).toMatchObject([
    { first: 250 },
    { first: 250, after: 'c249' },
  ]);
});
