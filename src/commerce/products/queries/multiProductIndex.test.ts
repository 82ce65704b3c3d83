import { connectApp } from '@services/testing/connectApp';
import { queryClient } from '@/core/query/queryClient';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import type { MultiListing } from './useMultiProductIndexQuery';

const running = connectApp();
/** Gives the collection of each product, page by page. */
let read: (listing: MultiListing, afterFirst?: () => unknown) => Promise<string[][]>;

beforeAll(async () => {
  // Imported late, since the module makes the shop's data sources as it loads.
  const { multiProductIndexQuery } = await import('./useMultiProductIndexQuery');
  read = async (listing, afterFirst) => {
    const { screen } = multiProductIndexQuery(listing);
    const pages: string[][] = [];
    let from: Parameters<typeof screen.fetchPage>[0]['pageParam'];
    do {
      const page = await screen.fetchPage({ pageParam: from } as Parameters<typeof screen.fetchPage>[0]);
      const last = page && 'productIndexes' in page ? page : null;
      pages.push(
        last?.productIndexes.flatMap(({ handle = '', products }) => products.map(() => handle)) ?? [],
      );
      from = screen.getNextPageParam(last, [], from) ?? undefined;
      if (pages.length === 1) await afterFirst?.();
    } while (from);
    return pages;
  };
});
afterEach(() => {
  queryClient.clear();
  return running.reset();
});

/** The cached start of a collection's own page, and whether the cache has the whole collection. */
function getKept(handle: string) {
  const key = ['shopify', 'product-index', handle, undefined, undefined, 'pagesize-40'];
  const { pages = [] } = queryClient.getQueryData<{ pages: CorlaProductIndex[] }>(key) ?? {};
  const ids = pages.flatMap(({ products }) => products.map(({ id }) => id));
  return { hasMore: pages.at(-1)?.pageData?.hasNextPage, isEachOnce: new Set(ids).size === ids.length, ids };
}

const sizes = { initialPageSize: 60, pageSize: 150 };

test('pages are filled from one collection after another, each to its end', async () => {
  const [all = []] = await read({ ...sizes, categoryIds: ['mens-sneakers'], initialPageSize: 200 });
  const pages = await read({ ...sizes, categoryIds: ['books', 'postcards', 'mens-sneakers', 'looks'] });
  expect(pages.map((page) => [...new Set(page)])).toEqual([
    ['books', 'mens-sneakers'],
    ['mens-sneakers', 'looks'],
  ]);
  expect(pages[0]).toHaveLength(60);
  expect(pages.flat().filter((handle) => handle === 'mens-sneakers')).toEqual(all);
});

test('a collection that cannot be read is skipped, but a failing shop is reported', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const listing = { ...sizes, categoryIds: ['books', 'looks'] };
  await running.order({ service: 'storefront', match: '"handle":"books"', status: 500 });
  expect(new Set((await read(listing)).flat())).toEqual(new Set(['looks']));
  await running.order({ service: 'storefront', status: 500 });
  await expect(read(listing)).rejects.toThrow();
});

test("a collection's own page begins with the products that were read here, each once", async () => {
  const listing = { ...sizes, categoryIds: ['books', 'mens-sneakers'] };
  const [first = [], second = []] = await read(listing);
  const whole = getKept('mens-sneakers');
  expect(whole).toMatchObject({ hasMore: false, isEachOnce: true });
  expect(whole.ids).toHaveLength([...first, ...second].filter((name) => name === 'mens-sneakers').length);
  // Reads the same collection again, as after a change of the department or a pull.
  await read(listing);
  await read({ ...listing, categoryIds: ['mens-sneakers'] });
  expect(getKept('mens-sneakers')).toEqual(whole);
});

test.each<[string, () => unknown, number]>([
  ['has been dropped', () => queryClient.clear(), 0],
  // This happens when the currency changes, for instance.
  ['is stale', () => invalidateQueries(['shopify', 'product-index']), 60],
])('nothing is added to a list that %s meanwhile', async (_case, change, count) => {
  const listing = { ...sizes, categoryIds: ['mens-sneakers'] };
  await read(listing, change);
  expect(getKept('mens-sneakers').ids).toHaveLength(count);
});
