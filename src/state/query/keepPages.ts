import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { type InfiniteData, noop, type Query, type QueryKey, replaceEqualDeep } from '@tanstack/react-query';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { getAge } from '@/core/utilities/timing';
import { MissingData, type Result, toCacheData } from './answer';

/**
 * A list keeps its pages when it is refetched, and only those on show are asked for, one after another. The others are
 * marked as stale, and are refetched when they come on show. A screen that doesn't tell what it shows has the whole list on
 * show.
 */

/** Gives a page with those of its items whose ids pass the test. */
export type FilterItems<T> = (page: T, isWanted: (id: string) => boolean) => T;

type List<T, P> = {
  queryKey: QueryKey;
  filterItems: FilterItems<NonNullable<T>>;
  getNext: (last: T | null) => P | null | undefined;
  mayShrink?: boolean;
};

type Pages<T, P> = InfiniteData<T | null, P | undefined> & {
  /** Marks the pages that are older than the list. */
  stale?: readonly boolean[];
};

/** The ids of the items that the shopper sees of a list, for each screen that has told them. */
const shown = new WeakMap<Query, Map<string, readonly string[]>>();

/** The queries whose stale pages are being refetched. */
const catchingUp = new WeakSet<Query>();

/** The queries whose first page is being read, wherever the shopper is in the list. */
const fromTop = new WeakSet<Query>();

/** Where a page belongs, and whether all that its list had before is stale. */
type Place = { index: number; isListStale: boolean };

/** The places of pages that were read, until they are in their lists. */
const places = new WeakMap<object, Place>();

const findQuery = (queryKey: QueryKey): Query | undefined =>
  queryClient.getQueryCache().find({ queryKey, exact: true });

function getIds<T, P>({ filterItems }: List<T, P>, page: T | null | undefined): string[] {
  const ids: string[] = [];
  if (page) filterItems(page, (id) => ids.push(id) > 0);
  return ids;
}

/** The place of the page on show, if there is one. Of several, that is the first stale one, or else the first. */
function findShown<T, P>(list: List<T, P>, query: Query, { pages, stale }: Pages<T, P>): number | undefined {
  if (fromTop.has(query)) return 0;
  const told = shown.get(query);
  const ids = new Set([...(told?.values() ?? [])].flat());
  const isShown = (place: number): boolean => {
    if (!told?.size) return true;
    const held = getIds(list, pages[place]);
    // A page whose items have all moved away may hold others by now, and is on show with the one before it.
    return held.length > 0 ? held.some((id) => ids.has(id)) : place > 0 && isShown(place - 1);
  };
  const onShow = [...pages.keys()].filter(isShown);
  return onShow.find((place) => stale?.[place]) ?? onShow[0];
}

/** Makes a list fetch its first page while `refetch` runs. */
export async function refetchFromTop(query: Query, refetch: () => Promise<unknown>): Promise<void> {
  fromTop.add(query);
  try {
    await refetch();
  } finally {
    fromTop.delete(query);
  }
}

/** Whether a list is stale. What was read a moment ago is not, though a screen may refetch each time it opens. */
const isQueryStale = (query: Query): boolean =>
  query.state.isInvalidated ||
  (getAge(query.state.dataUpdatedAt) > ONE_MINUTE_IN_MS &&
    (query.isStale() || query.getObserversCount() === 0));

/** Fetches what follows an entry, or the start of a list: as much as a number of pages hold. */
export type FetchPages<T, P> = (from: P | undefined, pages: number) => Result<T> | Promise<Result<T>>;

/**
 * Reads a page of a list that its entries may leave. `starts` has those of the pages before it, and its own. A service gives
 * nothing behind an entry that has left, because it was used on another device say. The page is then read together with the
 * one before it; or with all that are before it, if the entry before that one has left, too.
 */
async function readBehind<T, P>(
  fetch: FetchPages<T, P>,
  starts: readonly (P | undefined)[],
  pages = 1,
): Promise<Result<T>> {
  const from = starts.at(-pages);
  try {
    return await fetch(from, pages);
  } catch (error) {
    if (!from || !(error instanceof MissingData || isRefusal(error))) throw error;
    return readBehind(fetch, starts, pages === 1 ? 2 : starts.length);
  }
}

/** Reads a page for the cache. If that asks for the whole list again, it gets the page on show, and others follow. */
export async function readPage<T, P>(
  list: List<T, P>,
  fetch: FetchPages<T, P>,
  from: P | undefined,
): Promise<Result<T>> {
  const query = findQuery(list.queryKey);
  const cached = queryClient.getQueryData<Pages<T, P>>(list.queryKey);
  const isFurther = Boolean(query?.state.fetchMeta?.fetchMore);
  if (!query || !cached || (cached.pages.length < 2 && !isFurther)) return fetch(from, 1);
  const index = isFurther ? cached.pages.length : (findShown(list, query, cached) ?? 0);
  const isListStale = isQueryStale(query);
  const start = isFurther ? from : cached.pageParams[index];
  const answer = await (list.mayShrink
    ? readBehind(fetch, [...cached.pageParams.slice(0, index), start])
    : fetch(start, 1));
  const page = toCacheData(answer);
  if (page) places.set(page, { index, isListStale });
  followUp(list);
  return answer;
}

/** A page in its list, the start that it is asked for with, and whether it is older than the list. */
type Entry<T, P> = { page: T | null; from: P | undefined; isStale: boolean };

/**
 * Gives what follows a page that was refetched: the items that new ones have pushed off it, and the further pages.
 * `cached` begins with the page as it was before.
 */
function keepRest<T, P>(
  list: List<T, P>,
  page: NonNullable<T>,
  next: P,
  cached: readonly Entry<T, P>[],
): Entry<T, P>[] {
  const read = new Set(getIds(list, page));
  const former = getIds(list, cached[0]?.page);
  // A page may hold nothing for this customer. Then all that it had is gone.
  const last = read.size > 0 ? former.findLastIndex((id) => read.has(id)) : former.length - 1;
  // Where all items are new, nobody knows what follows, and the list is read on from there.
  if (former.length > 0 && last < 0) return [];
  // Items behind the last one that is still there were pushed off the page. Those before it have left.
  const gone = former.slice(0, last + 1).filter((id) => !read.has(id));
  const passed = new Set([...read, ...gone]);
  const rest = cached.map(({ from, isStale, page: old }) => ({
    page: old && list.filterItems(old, (id) => !passed.has(id)),
    from,
    // An item that has left may have moved down to a page that was read before this one, and was left out there.
    isStale: isStale || (gone.length > 0 && old !== null),
  }));
  const hasPushedOff = getIds(list, rest[0]?.page).length > 0;
  return (hasPushedOff ? rest : rest.slice(1)).map((entry, place) =>
    place === 0 ? { ...entry, from: next } : entry,
  );
}

/** Puts a page in its place, so that no item stands twice. */
function putPage<T, P>(
  list: List<T, P>,
  { pageParams, pages, stale = [] }: Pages<T, P>,
  page: NonNullable<T>,
  from: P | undefined,
  { index, isListStale }: Place,
): Pages<T, P> {
  const cached = pages.map((old, place) => ({
    page: old,
    from: pageParams[place],
    isStale: old !== null && (isListStale || stale[place] === true),
  }));
  const before = cached.slice(0, index);
  const idsBefore = new Set(before.flatMap((entry) => getIds(list, entry.page)));
  const next = list.getNext(page);
  // A service that gives the same start again would be read for ever. A page without content ends the list.
  const isRepeated = next != null && next === from;
  const entries = [
    ...before,
    { page: list.filterItems(page, (id) => !idsBefore.has(id)), from, isStale: false },
    ...(next && !isRepeated ? keepRest(list, page, next, cached.slice(index)) : []),
    ...(isRepeated ? [{ page: null, from, isStale: false }] : []),
  ];
  return {
    pages: entries.map((entry) => entry.page),
    pageParams: entries.map((entry) => entry.from),
    stale: entries.map(({ isStale }) => isStale),
  };
}

/** Joins what was read with the cached pages. */
function joinPages<T, P>(list: List<T, P>, cached: Pages<T, P> | undefined, read: Pages<T, P>) {
  const page = read.pages.at(-1);
  if (!cached || !page) return replaceEqualDeep(cached, read);
  const index = cached.pages.length;
  // Another query may have brought the next page.
  const place = places.get(page) ?? (read.pages.length > index && { index, isListStale: false });
  if (!place) return replaceEqualDeep(cached, read);
  places.delete(page);
  const from = cached.pageParams[place.index] ?? read.pageParams.at(-1);
  return replaceEqualDeep(cached, putPage(list, cached, page, from, place));
}

/** The cache's options for a list: it asks for one page, and joins the answer with what it has. */
export const keepPages = <T, P>(list: List<T, P>) => ({
  pages: 1,
  // Only the list's own definition writes under its key.
  structuralSharing: (cached: unknown, read: unknown) =>
    joinPages(list, cached as Pages<T, P> | undefined, read as Pages<T, P>),
});

/** Notes what the shopper sees of a list on a screen. A page that is stale is then refetched. */
export function noteShown<T, P>(list: List<T, P>, ids: readonly string[], screen: string): void {
  const query = findQuery(list.queryKey);
  if (!query) return;
  const told = shown.get(query) ?? new Map<string, readonly string[]>();
  shown.set(query, told.set(screen, ids));
  void refetchShown(list, query);
}

/** Keeps what an open screen shows of a list up to date. Gives the function that ends it, for when the screen closes. */
export function watchPages<T, P>(list: List<T, P>, screen: string): () => void {
  followUp(list);
  return () => {
    const query = findQuery(list.queryKey);
    if (query && shown.get(query)?.delete(screen)) followUp(list);
  };
}

/** How long a screen may take to tell what it shows. */
const NOTE_SHOWN_MS = 500;

/** Refetches the other pages on show, if they are stale. */
function followUp<T, P>(list: List<T, P>): void {
  setTimeout(() => {
    const query = findQuery(list.queryKey);
    if (query) void refetchShown(list, query);
  }, NOTE_SHOWN_MS);
}

/** Whether a page on show is stale. This is asked often while the shopper scrolls. */
function hasStalePage<T, P>(list: List<T, P>, query: Query): boolean {
  const cached = queryClient.getQueryData<Pages<T, P>>(list.queryKey);
  if (!cached?.stale?.includes(true) || !query.isActive() || query.state.status !== 'success') return false;
  const place = findShown(list, query, cached);
  return place !== undefined && cached.stale[place] === true;
}

/** Refetches the stale pages on show, one after another. */
async function refetchShown<T, P>(list: List<T, P>, query: Query): Promise<void> {
  if (catchingUp.has(query)) return;
  catchingUp.add(query);
  // `refetchQueries` would not wait for an attempt that rests while the app is in the background.
  while (hasStalePage(list, query)) await query.fetch().catch(noop);
  catchingUp.delete(query);
}
