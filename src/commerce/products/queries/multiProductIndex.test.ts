import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import type { MultiListing } from './useMultiProductIndexQuery';

let running: Running;
/** Of each page, the collection of every product. */
let read: (listing: MultiListing) => Promise<string[][]>;

beforeAll(async () => {
  running = await startServicesForApp();
  // The shop's sources are made as their module loads.
  const { multiProductIndexQuery } = await import('./useMultiProductIndexQuery');
  read = async (listing) => {
    const { screen } = multiProductIndexQuery(listing);
    const pages: string[][] = [];
    let from: Parameters<typeof screen.fetchPage>[0]['pageParam'];
    do {
      const page = await screen.fetchPage({ pageParam: from } as Parameters<typeof screen.fetchPage>[0]);
      const last = page && 'productIndexes' in page ? page : null;
      pages.push(
        last?.productIndexes.flatMap(({ handle = '', products }) => products.map(() => handle)) ?? [],
      );
      from = screen.getNext(last) ?? undefined;
    } while (from);
    return pages;
  };
});
afterAll(() => running.close());
afterEach(() => running.reset());

const sizes = { initialPageSize: 60, pageSize: 150 };

test('pages are filled from one collection after the other, and each is read to its end', async () => {
  const [all = []] = await read({ ...sizes, categoryIds: ['mens-sneakers'], initialPageSize: 200 });
  const pages = await read({ ...sizes, categoryIds: ['books', 'postcards', 'mens-sneakers', 'looks'] });
  expect(pages.map((page) => [...new Set(page)])).toEqual([
    ['books', 'mens-sneakers'],
    ['mens-sneakers', 'looks'],
  ]);
  expect(pages[0]).toHaveLength(60);
  expect(pages.flat().filter((handle) => handle === 'mens-sneakers')).toEqual(all);
});

test('a collection that cannot be read is passed over, but a shop that cannot be is told of', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const listing = { ...sizes, categoryIds: ['books', 'looks'] };
  await running.order({ service: 'storefront', match: '"handle":"books"', status: 500 });
  expect(new Set((await read(listing)).flat())).toEqual(new Set(['looks']));
  await running.order({ service: 'storefront', status: 500 });
  await expect(read(listing)).rejects.toThrow();
});
