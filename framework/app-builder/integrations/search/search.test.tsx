import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { renderDomainHook } from '../testing/renderDomainHook';
import type { ProductListing } from './SearchImplementation';

/** A source whose calls the test settles. */
function createSource() {
  const calls: { name: string; request: unknown; respond: (value: unknown) => void }[] = [];
  const createOperation = (name: string) => (request: unknown) =>
    new Promise((respond) => {
      calls.push({ name, request, respond });
    });
  const names = [
    'fetchBrandSuggestions',
    'fetchQuerySuggestions',
    'fetchProductResults',
    'fetchProductIndex',
  ];
  return { calls, source: Object.fromEntries(names.map((name) => [name, createOperation(name)])) };
}

async function start() {
  const { calls, source } = createSource();
  const hook = await renderDomainHook('search', { shop: source }, () => {
    const shop = useInstance('search');
    return { shop, box: findRecord(shop?.searchComponents), index: findRecord(shop?.productIndices) };
  });
  await hook.runAndWait(({ shop }) => {
    shop?.addSearchComponent('box');
    shop?.addProductIndex('shoes');
  });
  return {
    run: hook.runAndWait,
    calls,
    respond: (call: number, value: unknown) => hook.runAndWait(() => calls[call]?.respond(value)),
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
  test('belong to the last term, keep the order of the source, and fail if the source does not support them', async () => {
    const { run, respond, calls } = await start();
    const request = await run(({ box }) => {
      box?.fetchQuerySuggestions('b');
      box?.fetchQuerySuggestions('bo');
      box?.fetchCategorySuggestions('bo');
    });
    expect(request.box).toMatchObject({
      searchTerm: 'bo',
      querySuggestions: { status: 'loading', payload: [] },
      categorySuggestions: { status: 'failure', failure: expect.stringContaining('TypeError') },
    });
    await respond(1, [{ id: 2 }, { id: 1 }]);
    const { box } = await respond(0, [{ id: 3 }]);
    expect(box?.querySuggestions).toEqual({ status: 'success', payload: [{ id: 2 }, { id: 1 }] });
    expect(calls).toHaveLength(2);
  });

  test('are emptied without a call if there is no term, and reset together with the term', async () => {
    const { run, respond, calls } = await start();
    await run(({ box }) => box?.fetchBrandSuggestions('b'));
    await respond(0, [{ id: 1 }]);
    const withoutTerm = await run(({ box }) => box?.fetchBrandSuggestions());
    expect(withoutTerm.box?.brandSuggestions).toEqual({ status: 'success', payload: [] });
    const { box } = await run((value) => value.box?.resetSuggestions());
    expect(box?.brandSuggestions).toEqual({ status: 'idle', payload: [] });
    expect([box?.searchTerm, calls.length]).toEqual([undefined, 1]);
  });
});

test('ignores a late response after the search box was cleared', async () => {
  const { run, respond } = await start();
  await run(({ box }) => box?.fetchBrandSuggestions('b'));
  await run(({ box }) => box?.resetSuggestions());
  const { box } = await respond(0, [{ id: 1 }]);
  expect(box?.brandSuggestions).toEqual({ status: 'idle', payload: [] });
});

/** Search results and product indexes share their filters, sorting and paging. */
describe.each([
  {
    name: 'search results',
    fetch: ({ box }: HookValue, sortBy?: string) => box?.fetchProductResults({ searchTerm: 'boot', sortBy }),
    fetchMore: ({ box }: HookValue) => box?.loadMoreProductResults({ pageData: { nextCursor: 'after a' } }),
    entryOf: ({ box }: HookValue) => box,
    listingOf: ({ box }: HookValue) => box?.searchResults,
    refetchInput: { searchTerm: 'boot' },
  },
  {
    name: 'product indexes',
    fetch: ({ index }: HookValue, sortBy?: string) => index?.replace({ sortBy }),
    fetchMore: ({ index }: HookValue) => index?.fetch({ pageData: { nextCursor: 'after a' } }),
    entryOf: ({ index }: HookValue) => index,
    listingOf: ({ index }: HookValue) => index?.productIndex,
    refetchInput: { id: 'gid/shoes' },
  },
])('$name', ({ refetchInput, entryOf, fetch, fetchMore, listingOf }) => {
  test('append further pages, and ignore late responses after a restart', async () => {
    const { run, respond, calls } = await start();
    await run(fetch);
    await respond(0, listing('a'));
    expect(listingOf(await run(fetchMore))?.status).toBe('loading-more');
    const longer = await respond(1, listing('b'));
    expect(listingOf(longer)).toMatchObject({
      status: 'success',
      payload: { products: ['a', 'b'], pageData: { nextCursor: 'after b' } },
    });
    await run(fetchMore);
    await run(fetch);
    await respond(3, listing('new'));
    expect(listingOf(await respond(2, listing('late')))?.payload?.products).toEqual(['new']);
    expect(calls).toHaveLength(4);
  });

  test('load later pages with the first page’s query, and never into another list', async () => {
    const { run, respond, calls } = await start();
    await run((value) => fetch(value, 'price'));
    await respond(0, listing('a'));
    await run((value) => entryOf(value)?.selectSortOption('new'));
    await run(fetchMore);
    expect(calls[1]?.request).toMatchObject({ sortBy: 'price' });
    await respond(1, listing('b'));
    await run((value) => fetch(value));
    await run(fetchMore);
    await respond(2, listing('new'));
    expect(listingOf(await respond(3, listing('c')))).toMatchObject({
      status: 'success',
      payload: { products: ['new'] },
    });
  });

  test('can be sorted before the first page has loaded', async () => {
    const { run, respond, calls } = await start();
    await run((value) => fetch(value, 'new'));
    await run((value) => entryOf(value)?.selectSortOption('price', true));
    expect(calls[1]?.request).toMatchObject({ sortBy: 'price' });
    await respond(1, listing('cheap'));
    expect(listingOf(await respond(0, listing('late')))?.payload?.products).toEqual(['cheap']);
  });

  test('store a new selection, and are refetched with it only if the action requests that', async () => {
    const { run, respond, calls } = await start();
    await run((value) => entryOf(value)?.toggleRefinement({ size: ['M'] }, true, true));
    await run(fetch);
    await respond(0, listing('a'));
    const sorted = await run((value) => entryOf(value)?.selectSortOption('price'));
    expect([entryOf(sorted)?.selectedSort, calls.length]).toEqual(['price', 1]);
    const refined = await run((value) => entryOf(value)?.toggleRefinement({ size: ['M'] }, true, true));
    expect(entryOf(refined)?.selectedRefinements).toEqual({ size: ['M'] });
    expect(calls.slice(1).map(({ request }) => request)).toEqual([
      { ...refetchInput, pageData: {}, refinements: { size: ['M'] }, sortBy: 'price' },
    ]);
  });
});

type HookValue = Awaited<ReturnType<Awaited<ReturnType<typeof start>>['run']>>;

test('search results are sorted for the newest term, even if the visible list is for another', async () => {
  const { run, respond, calls } = await start();
  await run(({ box }) => box?.fetchProductResults({ searchTerm: 'boot' }));
  await respond(0, listing('boot'));
  await run(({ box }) => box?.fetchProductResults({ searchTerm: 'coat' }));
  await run(({ box }) => box?.selectSortOption('price', true));
  expect(calls[2]?.request).toMatchObject({ searchTerm: 'coat', sortBy: 'price' });
});

test('search results contain the requested sort order, even if their source omits it', async () => {
  const { run, respond } = await start();
  await run(({ box }) => box?.fetchProductResults({ searchTerm: 'boot', sortBy: 'price' }));
  const sortingOptions = ['new', 'price'].map((id) => ({ id, isSelected: false }));
  const { box } = await respond(0, { ...listing('a'), sortingOptions });
  expect(box?.searchResults.payload?.sortingOptions).toMatchObject([
    { isSelected: false },
    { id: 'price', isSelected: true },
  ]);
});

test('a product index adopts the selection that its source marks', async () => {
  const { run, respond } = await start();
  await run(({ index }) => index?.replace({}));
  const refinements = [{ id: 'size', values: [{ value: 'S', isSelected: true }] }];
  const { index } = await respond(0, { ...listing('a'), refinements });
  expect(index?.selectedRefinements).toEqual({ size: ['S'] });
});
