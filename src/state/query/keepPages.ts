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
const shown = new WeakMap<Query, { readonly ids: readonly string[]; readonly screen: string }>();

/** The queries whose first page is being read, wherever the shopper is in the list. */
const fromTop = new WeakSet<Query>();

/** Where a page belongs, and whether all that its list had before is out of date. */
type Place = { index: number; isListOld: boolean };

/** The places of pages that were read, until they are in their lists. */
const places = new WeakMap<object, Place>();

const findQuery = (queryKey: QueryKey): Query | undefined =>
  queryClient.getQueryCache().find({ queryKey, exact: true });

function getIds<T, P>({ filterItems }: List<T, P>, page: T | null | undefined): string[] {
  const ids: string[] = [];
  if (page) filterItems(page, (id) => ids.push(id) > 0);
  return ids;
}

/**
 * The place of the page on show. Of several, that is the first one out of date, or else the first. Until a screen has
 * told what it shows, it is the first page of all.
 */
function findShown<T, P>(list: List<T, P>, query: Query, { outdated, pages }: Pages<T, P>): number {
  if (fromTop.has(query)) return 0;
  const ids = new Set(shown.get(query)?.ids);
  const onShow = [...pages.keys()].filter((place) => getIds(list, pages[place]).some((id) => ids.has(id)));
  return onShow.find((place) => outdated?.[place]) ?? onShow[0] ?? 0;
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
  const isFurther = Boolean(query?.state.fetchMeta?.fetchMore);
  if (!query || !known || (known.pages.length < 2 && !isFurther)) return fetch(from);
  const index = isFurther ? known.pages.length : findShown(list, query, known);
  const isListOld = query.isStale() || query.getObserversCount() === 0;
  const answer = await fetch(isFurther ? from : known.pageParams[index]);
  const page = getStored(answer);
  if (page && typeof page === 'object') places.set(page, { index, isListOld });
  return answer;
}

/** Puts a page in its place, so that no item stands twice. */
function putPage<T, P>(
  list: List<T, P>,
  { outdated = [], pageParams, pages }: Pages<T, P>,
  page: NonNullable<T>,
  from: P | undefined,
  { index, isListOld }: Place,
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
    { page: list.filterItems(page, (id) => !before.has(id)), from, isOld: false },
    ...rest,
  ];
  return {
    pages: entries.map((entry) => entry.page),
    pageParams: entries.map((entry) => entry.from),
    outdated: entries.map(({ isOld }) => isOld),
  };
}

/** Joins what was read with the pages that are known. */
function joinPages<T, P>(list: List<T, P>, known: Pages<T, P> | undefined, read: Pages<T, P>) {
  const page = read.pages.at(-1);
  if (!known || !page || typeof page !== 'object') return replaceEqualDeep(known, read);
  const index = known.pages.length;
  // Another query may have brought the next page.
  const place = places.get(page) ?? (read.pages.length > index && { index, isListOld: false });
  if (!place) return replaceEqualDeep(known, read);
  places.delete(page);
  const from = known.pageParams[place.index] ?? read.pageParams.at(-1);
  return replaceEqualDeep(known, putPage(list, known, page, from, place));
}

/** The cache's options for a long list: it asks for one page, and joins the answer with what it has. */
export const keepPages = <T, P>(list: List<T, P>) => ({
  pages: 1,
  // Only the list's own definition writes under its key.
  structuralSharing: (known: unknown, read: unknown) =>
    joinPages(list, known as Pages<T, P> | undefined, read as Pages<T, P>),
});

/** Notes what the shopper sees of a list on a screen. A page that is older than the list is then read again. */
export function noteShown<T, P>(list: List<T, P>, ids: readonly string[], screen: string): void {
  const query = findQuery(list.queryKey);
  if (!query) return;
  shown.set(query, { ids, screen });
  void readShown(list, query);
}

/** Forgets what a closed screen has shown of a list, unless another screen shows it since. */
export function forgetShown(queryKey: QueryKey, screen: string): void {
  const query = findQuery(queryKey);
  if (query && shown.get(query)?.screen === screen) shown.delete(query);
}

async function readShown<T, P>(list: List<T, P>, query: Query): Promise<void> {
  const { queryKey } = list;
  const onShow = shown.get(query);
  const known = queryClient.getQueryData<Pages<T, P>>(queryKey);
  if (!onShow?.ids.length || query.state.status !== 'success' || !known?.outdated?.some(Boolean)) return;
  if (!known.outdated[findShown(list, query, known)]) return;
  await queryClient.refetchQueries({ queryKey, exact: true }, { cancelRefetch: false });
  // The shopper has gone on meanwhile.
  if (shown.get(query) !== onShow) await readShown(list, query);
}
