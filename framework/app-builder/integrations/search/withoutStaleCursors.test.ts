import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { createCatalog } from '@/commerce/storefront/createCatalog';
import { createLegacyShop } from '@/commerce/storefront/legacyShop';
import { createStoreClient } from '@/commerce/storefront/storeClients';
import { withoutStaleCursors } from './withoutStaleCursors';

connectApp();

const getIds = ({ products }: { products: readonly { id: string }[] }) => products.map(({ id }) => id);

describe('the cursor of a listing', () => {
  const open = () => withoutStaleCursors(createCatalog(env.dataSource.shopify.shop.US));
  const collection = { id: 'mens-footwear', pageData: { limit: 3 } };

  test.each([
    { sortBy: 'PRICE DESC' },
    { refinements: { 'filter.v.availability': ['{"available":true}'] } },
    { id: 'womens-footwear' },
  ])('is ignored after a change to %j', async (change) => {
    const source = open();
    const { pageData } = await source.fetchProductIndex(collection);
    const changed = await source.fetchProductIndex({ ...collection, ...change, pageData });
    expect(getIds(changed)).toEqual(getIds(await source.fetchProductIndex({ ...collection, ...change })));
  });

  test('continues the listing, even if its collection and sort order are identified differently', async () => {
    const source = open();
    const { id, pageData, sortingOptions } = await source.fetchProductIndex(collection);
    const sortBy = sortingOptions?.find(({ isSelected }) => isSelected)?.id;
    const second = await source.fetchProductIndex({ id, pageData, sortBy });
    const third = await source.fetchProductIndex({ ...collection, pageData: second.pageData });
    const { products } = await source.fetchProductIndex({ ...collection, pageData: { limit: 9 } });
    expect(getIds({ products }).slice(3)).toEqual([...getIds(second), ...getIds(third)]);
  });

  test('of a search is ignored in another search', async () => {
    const source = open();
    const { pageData } = await source.fetchProductResults({ searchTerm: 'boot', pageData: { limit: 3 } });
    const other = await source.fetchProductResults({ searchTerm: 'runner', pageData });
    const { products } = await source.fetchProductResults({ searchTerm: 'runner', pageData: { limit: 3 } });
    expect(getIds(other)).toEqual(getIds({ products }));
  });
});

test('a listing goes back a page, even if its query still has the cursor for the next one', async () => {
  const source = withoutStaleCursors(createLegacyShop(createStoreClient(env.dataSource.shopify.shop.US)));
  const query = { categoryId: 'mens-footwear', limit: 3 };
  const pages = [await source.fetchProductIndex({ ...query, page: 0 })];
  for (const page of [1, 2]) {
    pages.push(await source.fetchProductIndex({ ...query, page, nextCursor: pages.at(-1)?.nextCursor }));
  }
  const { prevCursor } = pages[2] ?? {};
  const back = await source.fetchProductIndex({
    ...query,
    page: 1,
    nextCursor: pages[1]?.nextCursor,
    prevCursor,
  });
  expect(back.products.map(({ id }) => id)).toEqual(pages[1]?.products.map(({ id }) => id));
  const again = await source.fetchProductIndex({
    ...query,
    page: 2,
    nextCursor: back.nextCursor,
    prevCursor,
  });
  expect(again.products.map(({ id }) => id)).toEqual(pages[2]?.products.map(({ id }) => id));
});

test('a source may change the query, and receives unknown cursors unchanged', async () => {
  const requests: unknown[] = [];
  const source = withoutStaleCursors({
    limit: 20,
    async fetchProductIndex(query: { limit?: number; nextCursor?: string }) {
      requests.push(query);
      query.limit ??= this.limit;
      return { nextCursor: 'own' };
    },
  });
  const query = Object.freeze({ nextCursor: 'stored' });
  await source.fetchProductIndex(query);
  expect(requests).toEqual([{ limit: 20, nextCursor: 'stored' }]);
  expect(source.limit).toBe(20);
});
