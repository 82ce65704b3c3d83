import type { PageData } from '@framework/shop-records/CommerceProductIndex';
import { allProducts } from '@services/seed/products';
import { connectApp } from '@services/testing/connectApp';
import { createPageSources } from './createPageSources';
import { fillResultPage } from './fillResultPage';
import { fetchProductIndex } from './legacyLists';

const services = connectApp();
const { product, search } = createPageSources();

const restricted = allProducts.filter(({ tags }) => tags.includes('ll-archive-access'));

type Page = { products: readonly { id: string }[]; pageData?: PageData };

/** Loads all pages of a list, one after the other. */
async function readPages(fetch: (pageData: PageData) => Promise<Page>, limit: number) {
  const pages: string[][] = [];
  for (let from: PageData | undefined = { limit }; from; ) {
    const { pageData, products }: Page = await fetch(from);
    pages.push(products.map(({ id }) => id));
    from = pageData?.hasNextPage ? pageData : undefined;
  }
  return pages;
}

test('fills search pages, though some results are for members only', async () => {
  const searchTerm = restricted[0]?.brand.name;
  const find = (pageData: PageData) => search.shop.fetchProductResults({ searchTerm, pageData });
  const pages = await readPages(find, 3);
  expect(pages.slice(0, -1).filter(({ length }) => length < 3)).toEqual([]);
  expect(pages.flat()).toEqual((await readPages(find, 250)).flat());
});

test('a collection is found by its previous handle', async () => {
  const read = async () => {
    const pages = await Promise.all([
      search.shop.fetchProductIndex({ id: 'mens' }),
      fetchProductIndex({ handle: 'mens' }),
    ]);
    return pages.map(({ products }) => products.map(({ id }) => id));
  };
  const before = await read();
  await services.setValue('renamed', { mens: 'gents' });
  expect(await read()).toEqual(before);
});

test('a keyword search of a `ProductIndexZone` returns full pages, each product once, and can go back', async () => {
  const keyword = restricted[0]?.brand.name;
  const find = async (from: PageData) => {
    const { products, ...pageData } = await fetchProductIndex({ keyword, ...from });
    return { pageData, products };
  };
  const pages = await readPages(find, 3);
  const all = pages.flat();
  expect(pages.slice(0, -1).filter(({ length }) => length < 3)).toEqual([]);
  expect(all).toEqual((await readPages(find, 250)).flat());
  expect(new Set(all).size).toBe(all.length);
  const first = await find({ limit: 3 });
  const second = await find({ limit: 3, nextCursor: first.pageData.nextCursor });
  const back = await find({ limit: 3, prevCursor: second.pageData.prevCursor });
  expect(back.products.map(({ id }) => id)).toEqual(pages[0]);
});

test('the sizes of a product that a `ProductIndexZone` finds by keyword can be selected', async () => {
  const { products } = await fetchProductIndex({ keyword: 'runner', limit: 5 });
  const [size] = products.find(({ available }) => available)?.options ?? [];
  expect(size).toMatchObject({
    name: 'Size',
    values: expect.arrayContaining([expect.objectContaining({ available: true })]),
  });
});

test('the list of a `ProductIndexZone` uses the prices of available variants', async () => {
  await services.setValue('stock', { 'kiln-scented-candle-sage/190 g': 0 });
  const { products } = await fetchProductIndex({ handle: 'candles' });
  const prices = products.map(({ handle, ...product }) => [
    handle,
    ['minPrice', 'maxPrice', 'price', 'originalPrice'].map((name) =>
      Reflect.get(product, name)?.value.toNumber(),
    ),
  ]);
  expect(Object.fromEntries(prices)).toMatchObject({
    'tern-scented-candle-butter': [60, 90, undefined, undefined],
    // The small size is sold out.
    'tern-scented-candle-chalk': [90, 90, 90, undefined],
    'kiln-scented-candle-sage': [41, 41, 41, 68],
    // All sizes are sold out.
    'kiln-scented-candle-clay': [45, 68, undefined, undefined],
  });
});

test('products match any selected value of a filter, and filtered pages are as long as others', async () => {
  const tags: (string[] | undefined)[] = [];
  const refinements = { category: ['headwear', 'bags'], department: ['mens'] };
  const pages = await readPages(async (from) => {
    const index = await fetchProductIndex({ handle: 'mens', refinements, ...from });
    tags.push(...index.products.map((product) => product.tags));
    return { pageData: index, products: index.products };
  }, 4);
  for (const category of refinements.category)
    expect(tags).toContainEqual(expect.arrayContaining([category, 'mens']));
  expect(pages.slice(0, -1).filter(({ length }) => length < 4)).toEqual([]);
});

test('a filtered list starts with its first page, and can go back, though its matches are far down in the collection', async () => {
  const read = async (from: PageData) => {
    const query = { handle: 'mens', limit: 4, refinements: { category: ['bags'] }, ...from };
    const { products, ...index } = await fetchProductIndex(query);
    return { ...index, ids: products.map(({ id }) => id) };
  };
  const first = await read({});
  const second = await read({ nextCursor: first.nextCursor });
  const back = await read({ prevCursor: second.prevCursor });
  expect(first.hasPrevPage).toBe(false);
  expect(first.ids.length).toBeGreaterThan(0);
  // Pages have at least as many products as requested, so the way back may have other ones.
  const start = await read({ prevCursor: back.prevCursor });
  expect([...start.ids, ...back.ids]).toEqual(first.ids);
  expect((await read({ nextCursor: back.nextCursor })).ids).toEqual(second.ids);
});

test('a page is filled in the direction in which the shopper moves through the list, and is never empty', async () => {
  const visibleIds = [0, 7, 9, 11, 13, 1930];
  /** A list of 2000 products, in which a cursor is an index. */
  const fetch = async ({ limit = 2, nextCursor, prevCursor }: PageData) => {
    const end = prevCursor ? Number(prevCursor) : Number(nextCursor ?? 0) + limit;
    const start = Math.max(end - limit, 0);
    const pageData = {
      hasNextPage: end < 2000,
      hasPrevPage: start > 0,
      limit,
      nextCursor: `${end}`,
      prevCursor: `${start}`,
    };
    return { pageData, products: visibleIds.filter((id) => id >= start && id < end) };
  };
  const first = await fillResultPage({ limit: 2 }, fetch);
  const second = await fillResultPage({ limit: 2, nextCursor: first.pageData.nextCursor }, fetch);
  const back = await fillResultPage({ limit: 2, prevCursor: second.pageData.prevCursor }, fetch);
  const last = await fillResultPage({ limit: 2, nextCursor: second.pageData.nextCursor }, fetch);
  const end = await fillResultPage({ limit: 2, nextCursor: last.pageData.nextCursor }, fetch);
  expect([first, second, back, last].map(({ products }) => products)).toEqual([
    [0, 7],
    [9, 11],
    [0, 7],
    [13, 1930],
  ]);
  expect(end.products.slice(-2)).toEqual([13, 1930]);
  expect([last, end].map(({ pageData }) => pageData.hasNextPage)).toEqual([true, false]);
  expect(back.pageData).toMatchObject({
    hasPrevPage: false,
    limit: 2,
    nextCursor: second.pageData.prevCursor,
  });
});

test('products are suggested by name, without those for members, and unsupported kinds of suggestions are empty', async () => {
  for (const { style } of restricted.slice(0, 3)) {
    const suggested = await search.shop.fetchProductSuggestions(style);
    const opened = await Promise.all(suggested.map(({ id }) => product.shop.fetchProduct({ id })));
    expect(opened.map(({ id, title }) => ({ id, value: title }))).toEqual(suggested);
  }
  expect(await search.shop.fetchProductSuggestions('runner')).not.toEqual([]);
  expect(await search.shop.fetchBrandSuggestions()).toEqual([]);
});
