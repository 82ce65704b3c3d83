import { renderDomainHook } from '../testing/renderDomainHook';
import type { ProductListing } from './SearchImplementation';
import { useSearch } from './searchHooks';

/** A source whose calls end when the test answers them. */
function createSource() {
  const calls: { name: string; asked: unknown; answer: (value: unknown) => void }[] = [];
  const ask = (name: string) => (asked: unknown) =>
    new Promise((answer) => {
      calls.push({ name, asked, answer });
    });
  const names = [
    'fetchBrandSuggestions',
    'fetchQuerySuggestions',
    'fetchProductResults',
    'fetchProductIndex',
  ];
  return { calls, source: Object.fromEntries(names.map((name) => [name, ask(name)])) };
}

async function start() {
  const { calls, source } = createSource();
  const hook = await renderDomainHook('search', { shop: source }, () => {
    const shop = useSearch().getSearchInstance();
    return { shop, box: shop?.getSearchComponent(), index: shop?.getProductIndex() };
  });
  await hook.after(({ shop }) => {
    shop?.addSearchComponent('box');
    shop?.addProductIndex('shoes');
  });
  return {
    afterwards: hook.after,
    calls,
    answer: (call: number, value: unknown) => hook.after(() => calls[call]?.answer(value)),
  };
}

const listing = (...products: string[]): ProductListing & { id: string; searchTerm: string } => ({
  id: 'gid/shoes',
  searchTerm: 'boot',
  products,
  pageData: { nextCursor: `after ${products.at(-1)}` },
  sortingOptions: [{ id: 'new', isSelected: true }, { id: 'price' }],
  refinements: [{ id: 'size', values: [{ value: 'S' }, { value: 'M' }] }, { id: 'brand' }],
});

describe('suggestions', () => {
  test('belong to the last term, in the order of the source, and fail if the source offers none', async () => {
    const { afterwards, answer, calls } = await start();
    const asked = await afterwards(({ box }) => {
      box?.fetchQuerySuggestions('b');
      box?.fetchQuerySuggestions('bo');
      box?.fetchCategorySuggestions('bo');
    });
    expect(asked.box).toMatchObject({
      searchTerm: 'bo',
      querySuggestions: { status: 'loading', payload: [] },
      categorySuggestions: { status: 'failure', failure: expect.stringContaining('TypeError') },
    });
    await answer(1, [{ id: 2 }, { id: 1 }]);
    const { box } = await answer(0, [{ id: 3 }]);
    expect(box?.querySuggestions).toEqual({ status: 'success', payload: [{ id: 2 }, { id: 1 }] });
    expect(calls).toHaveLength(2);
  });

  test('are emptied without a call if there is no term, and reset along with the term', async () => {
    const { afterwards, answer, calls } = await start();
    await afterwards(({ box }) => box?.fetchBrandSuggestions('b'));
    await answer(0, [{ id: 1 }]);
    const untold = await afterwards(({ box }) => box?.fetchBrandSuggestions());
    expect(untold.box?.brandSuggestions).toEqual({ status: 'success', payload: [] });
    const { box } = await afterwards((seen) => seen.box?.resetSuggestions());
    expect(box?.brandSuggestions).toEqual({ status: 'idle', payload: [] });
    expect([box?.searchTerm, calls.length]).toEqual([undefined, 1]);
  });
});

test('a late response doesn’t fill a search box that was emptied meanwhile', async () => {
  const { afterwards, answer } = await start();
  await afterwards(({ box }) => {
    box?.fetchBrandSuggestions('b');
    box?.fetchProductResults({ searchTerm: 'b' });
  });
  await afterwards(({ box }) => {
    box?.resetSuggestions();
    box?.resetResults();
  });
  await answer(0, [{ id: 1 }]);
  const { box } = await answer(1, listing('a'));
  expect([box?.brandSuggestions, box?.searchResults]).toEqual([
    { status: 'idle', payload: [] },
    { status: 'idle', payload: undefined },
  ]);
});

/** Search results and product indices are filtered, sorted and continued in the same way. */
describe.each([
  {
    name: 'search results',
    fetch: ({ box }: Seen, sortBy?: string) => box?.fetchProductResults({ searchTerm: 'boot', sortBy }),
    fetchMore: ({ box }: Seen) => box?.loadMoreProductResults({ pageData: { nextCursor: 'after a' } }),
    entryOf: ({ box }: Seen) => box,
    listingOf: ({ box }: Seen) => box?.searchResults,
    again: { searchTerm: 'boot' },
  },
  {
    name: 'product indices',
    fetch: ({ index }: Seen, sortBy?: string) => index?.replace({ sortBy }),
    fetchMore: ({ index }: Seen) => index?.fetch({ pageData: { nextCursor: 'after a' } }),
    entryOf: ({ index }: Seen) => index,
    listingOf: ({ index }: Seen) => index?.productIndex,
    again: { id: 'gid/shoes' },
  },
])('$name', ({ again, entryOf, fetch, fetchMore, listingOf }) => {
  test('get longer, and drop late responses once the list has begun again', async () => {
    const { afterwards, answer, calls } = await start();
    await afterwards(fetch);
    await answer(0, listing('a'));
    expect(listingOf(await afterwards(fetchMore))?.status).toBe('loading-more');
    const longer = await answer(1, listing('b'));
    expect(listingOf(longer)).toMatchObject({
      status: 'success',
      payload: { products: ['a', 'b'], pageData: { nextCursor: 'after b' } },
    });
    await afterwards(fetchMore);
    await afterwards(fetch);
    await answer(3, listing('new'));
    expect(listingOf(await answer(2, listing('late')))?.payload?.products).toEqual(['new']);
    expect(calls).toHaveLength(4);
  });

  test('continue in the order that they began with, whatever is selected since, and never in another list', async () => {
    const { afterwards, answer, calls } = await start();
    await afterwards((seen) => fetch(seen, 'price'));
    await answer(0, listing('a'));
    await afterwards((seen) => entryOf(seen)?.selectSortOption('new'));
    await afterwards(fetchMore);
    expect(calls[1]?.asked).toMatchObject({ sortBy: 'price' });
    await answer(1, listing('b'));
    await afterwards((seen) => fetch(seen));
    await afterwards(fetchMore);
    await answer(2, listing('new'));
    expect(listingOf(await answer(3, listing('c')))).toMatchObject({
      status: 'success',
      payload: { products: ['new'] },
    });
  });

  test('are sorted by a press that comes before the first list', async () => {
    const { afterwards, answer, calls } = await start();
    await afterwards((seen) => fetch(seen, 'new'));
    await afterwards((seen) => entryOf(seen)?.selectSortOption('price', true));
    expect(calls[1]?.asked).toMatchObject({ sortBy: 'price' });
    await answer(1, listing('cheap'));
    expect(listingOf(await answer(0, listing('late')))?.payload?.products).toEqual(['cheap']);
  });

  test('are refetched once with the new selection, or only remember it', async () => {
    const { afterwards, answer, calls } = await start();
    await afterwards((seen) => entryOf(seen)?.toggleRefinement({ size: ['M'] }, true, true));
    await afterwards(fetch);
    await answer(0, listing('a'));
    const sorted = await afterwards((seen) => entryOf(seen)?.selectSortOption('price'));
    expect([entryOf(sorted)?.selectedSort, calls.length]).toEqual(['price', 1]);
    const refined = await afterwards((seen) => entryOf(seen)?.toggleRefinement({ size: ['M'] }, true, true));
    expect(entryOf(refined)?.selectedRefinements).toEqual({ size: ['M'] });
    expect(calls.slice(1).map(({ asked }) => asked)).toEqual([
      { ...again, pageData: {}, refinements: { size: ['M'] }, sortBy: 'price' },
    ]);
  });
});

type Seen = Awaited<ReturnType<Awaited<ReturnType<typeof start>>['afterwards']>>;

test('search results are sorted for the newest word, though the visible list is for another', async () => {
  const { afterwards, answer, calls } = await start();
  await afterwards(({ box }) => box?.fetchProductResults({ searchTerm: 'boot' }));
  await answer(0, listing('boot'));
  await afterwards(({ box }) => box?.fetchProductResults({ searchTerm: 'coat' }));
  await afterwards(({ box }) => box?.selectSortOption('price', true));
  expect(calls[2]?.asked).toMatchObject({ searchTerm: 'coat', sortBy: 'price' });
});

test('search results name the order that they were asked for in, though their source doesn’t', async () => {
  const { afterwards, answer } = await start();
  await afterwards(({ box }) => box?.fetchProductResults({ searchTerm: 'boot', sortBy: 'price' }));
  const sortingOptions = ['new', 'price'].map((id) => ({ id, isSelected: false }));
  const { box } = await answer(0, { ...listing('a'), sortingOptions });
  expect(box?.searchResults.payload?.sortingOptions).toMatchObject([
    { isSelected: false },
    { id: 'price', isSelected: true },
  ]);
});

test('a product index takes over the selection that its source marks', async () => {
  const { afterwards, answer } = await start();
  await afterwards(({ index }) => index?.replace({}));
  const refinements = [{ id: 'size', values: [{ value: 'S', isSelected: true }] }];
  const { index } = await answer(0, { ...listing('a'), refinements });
  expect(index?.selectedRefinements).toEqual({ size: ['S'] });
});
