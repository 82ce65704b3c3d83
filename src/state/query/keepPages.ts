import { type InfiniteData, type Query, type QueryKey, replaceEqualDeep } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { getStored, type Result } from './answer';

/**
 * A long list keeps its pages when it is read again, and only the page on show is asked for. The others are marked, and
 * are read again when they come on show.
 */

/** Gives a page with those of its items whose ids pass the test. */
export type FilterItems<T> = (page: T, isWanted: (id: string) => boolean) => T;

type List<T, P> = {
  queryKey: QueryKey;
  filterItems: FilterItems<NonNullable<T>>;
  getNext: (last: T | null) => P | null | undefined;
};

type Pages<T, P> = InfiniteData<T | null, P | undefined> & {
  /** Marks the pages that are older than the list. */
  outdated?: readonly boolean[];
};

/** The items that the shopper sees of a list, by their ids. */
const shown = new WeakMap<Query, readonly string[]>();

/** The queries whose first page is being read, wherever the shopper is in the list. */
const fromTop = new WeakSet<Query>();

/** The places of pages that were read again, until they are in their lists. */
const places = new WeakMap<object, { index: number; isListOld: boolean }>();

const findQuery = (queryKey: QueryKey): Query | undefined =>
  queryClient.getQueryCache().find({ queryKey, exact: true });

function getIds<T, P>({ filterItems }: List<T, P>, page: T | null | undefined): string[] {
  const ids: string[] = [];
  if (page) filterItems(page, (id) => ids.push(id) > 0);
  return ids;
}

/** The place of the first page on show. Until a screen has told what it shows, that is the first of all. */
function findShown<T, P>(list: List<T, P>, query: Query, { pages }: Pages<T, P>): number {
  if (fromTop.has(query)) return 0;
  const ids = new Set(shown.get(query));
  return Math.max(
    0,
    pages.findIndex((page) => getIds(list, page).some((id) => ids.has(id))),
  );
}

/** Makes a list read its first page while `read` runs. */
export async function readFromTop(query: Query, read: () => Promise<unknown>): Promise<void> {
  fromTop.add(query);
  try {
    await read();
  } finally {
    fromTop.delete(query);
  }
}

/** Reads a page for the cache. If that asks for the whole list again, it gets the page on show. */
export async function readPage<T, P>(
  list: List<T, P>,
  fetch: (from: P | undefined) => Result<T> | Promise<Result<T>>,
  from: P | undefined,
): Promise<Result<T>> {
  const query = findQuery(list.queryKey);
  const known = queryClient.getQueryData<Pages<T, P>>(list.queryKey);
  if (!query || !known || known.pages.length < 2 || query.state.fetchMeta?.fetchMore) return fetch(from);
  const index = findShown(list, query, known);
  const isListOld = query.isStale() || query.getObserversCount() === 0;
  const answer = await fetch(known.pageParams[index]);
  const page = getStored(answer);
  if (page && typeof page === 'object') places.set(page, { index, isListOld });
  return answer;
}

/** Puts a page that was read again in its place. */
function replacePage<T, P>(
  list: List<T, P>,
  { outdated = [], pageParams, pages }: Pages<T, P>,
  page: NonNullable<T>,
  { index, isListOld }: { index: number; isListOld: boolean },
): Pages<T, P> {
  const kept = pages.map((old, place) => ({
    page: old,
    from: pageParams[place],
    isOld: isListOld || outdated[place] === true,
  }));
  const before = new Set(pages.slice(0, index).flatMap((old) => getIds(list, old)));
  const read = new Set(getIds(list, page));
  const former = getIds(list, pages[index]);
  const last = former.findLastIndex((id) => read.has(id));
  // The others up to there are gone. What stood behind still follows, also what new items have pushed off the page.
  const passed = new Set([...read, ...former.slice(0, last + 1)]);
  const next = list.getNext(page);
  // Where all items are new, nobody knows what follows, and the list is read on from there.
  const rest = (next && last >= 0 ? kept.slice(index) : [])
    .map((old) => ({ ...old, page: old.page && list.filterItems(old.page, (id) => !passed.has(id)) }))
    .filter((old, place) => place > 0 || getIds(list, old.page).length > 0)
    .map((old, place) => (place === 0 && next ? { ...old, from: next } : old));
  const entries = [
    ...kept.slice(0, index),
    { page: list.filterItems(page, (id) => !before.has(id)), from: pageParams[index], isOld: false },
    ...rest,
  ];
  return {
    pages: entries.map((entry) => entry.page),
    pageParams: entries.map(({ from }) => from),
    outdated: entries.map(({ isOld }) => isOld),
  };
}

/** Joins what was read with the pages that are known, so that no item stands twice. */
function joinPages<T, P>(list: List<T, P>, known: Pages<T, P> | undefined, read: Pages<T, P>) {
  const [page] = read.pages;
  const place = page && typeof page === 'object' ? places.get(page) : undefined;
  if (!known) return read;
  if (page && place) {
    places.delete(page);
    return replaceEqualDeep(known, replacePage(list, known, page, place));
  }
  const count = known.pages.length;
  if (read.pages.length !== count + 1) return replaceEqualDeep(known, read);
  const ids = new Set(known.pages.flatMap((old) => getIds(list, old)));
  const further = read.pages[count];
  const pages = [
    ...read.pages.slice(0, count),
    further ? list.filterItems(further, (id) => !ids.has(id)) : null,
  ];
  return replaceEqualDeep(known, { ...read, outdated: known.outdated, pages });
}

/** The cache's options for a long list: it asks for one page, and joins the answer with what it has. */
export const keepPages = <T, P>(list: List<T, P>) => ({
  pages: 1,
  // Only the list's own definition writes under its key.
  structuralSharing: (known: unknown, read: unknown) =>
    joinPages(list, known as Pages<T, P> | undefined, read as Pages<T, P>),
});

/** Notes what the shopper sees of a list. A page that is older than the list is then read again. */
export function noteShown<T, P>(list: List<T, P>, ids: readonly string[]): void {
  const { queryKey } = list;
  const query = findQuery(queryKey);
  if (!query) return;
  shown.set(query, ids);
  const known = queryClient.getQueryData<Pages<T, P>>(queryKey);
  if (!ids.length || query.state.status !== 'success' || !known?.outdated?.some(Boolean)) return;
  if (!known.outdated[findShown(list, query, known)]) return;
  void queryClient.refetchQueries({ queryKey, exact: true }, { cancelRefetch: false });
}
