import { connectApp } from '@services/testing/connectApp';
import { queryClient } from '@/core/query/queryClient';
import { type MultiListing, multiProductIndexQuery } from './useMultiProductIndexQuery';
import { productIndexQuery } from './useProductIndexQuery';

const services = connectApp();

/** Returns the handle of each product's collection, page by page. */
async function loadPages(listing: MultiListing): Promise<string[][]> {
  const { screen } = multiProductIndexQuery(listing);
  const pages: string[][] = [];
  let from: Parameters<typeof screen.queryFn>[0]['pageParam'];
  do {
    const page = await screen.queryFn({ pageParam: from } as Parameters<typeof screen.queryFn>[0]);
    const last = page && 'productIndexes' in page ? page : null;
    pages.push(last?.productIndexes.flatMap(({ handle = '', products }) => products.map(() => handle)) ?? []);
    from = screen.paging.getNextPageParam(last, undefined, from) ?? undefined;
  } while (from);
  return pages;
}

afterEach(() => queryClient.clear());

const pageSizes = { initialPageSize: 60, pageSize: 150 };

test('pages are filled from one collection after another, each to its end', async () => {
  const [all = []] = await loadPages({ ...pageSizes, categoryIds: ['mens-sneakers'], initialPageSize: 200 });
  const pages = await loadPages({
    ...pageSizes,
    categoryIds: ['books', 'postcards', 'mens-sneakers', 'looks'],
  });
  expect(pages.map((page) => [...new Set(page)])).toEqual([
    ['books', 'mens-sneakers'],
    ['mens-sneakers', 'looks'],
  ]);
  expect(pages[0]).toHaveLength(60);
  expect(pages.flat().filter((handle) => handle === 'mens-sneakers')).toEqual(all);
});

test('a collection that cannot be loaded is skipped, unless all fail', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const listing = { ...pageSizes, categoryIds: ['books', 'looks'] };
  await services.intercept({ service: 'storefront', match: '"handle":"books"', status: 500 });
  expect(new Set((await loadPages(listing)).flat())).toEqual(new Set(['looks']));
  await services.intercept({ service: 'storefront', status: 500 });
  await expect(loadPages(listing)).rejects.toThrow();
});

test("a collection's own screen begins with the products of the combined list", async () => {
  const [first = []] = await loadPages({ ...pageSizes, categoryIds: ['books', 'mens-sneakers'] });
  const { pages = [] } = productIndexQuery({ categoryId: 'mens-sneakers' }).read() ?? {};
  expect(pages[0]?.products).toHaveLength(first.filter((name) => name === 'mens-sneakers').length);
});
