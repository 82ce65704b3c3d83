import { findSelectedSort } from './listingSelection';
import type { SortOption } from './SearchImplementation';

/** The page of a listing that a query requests: by its number, or by the cursor of another page. */
type Paging = { page?: number; nextCursor?: string; prevCursor?: string };

/**
 * The query of a listing. Depending on the source, its page and cursors are in `pageData` or next to all other fields.
 */
type Query = Paging & {
  pageData?: Paging;
  categoryId?: string;
  handle?: string;
  id?: string;
  keyword?: string;
  searchTerm?: string;
  refinements?: Readonly<Record<string, readonly string[]>>;
  sortBy?: string;
};
type ListingResponse = Paging & { pageData?: Paging; id?: string; sortingOptions?: readonly SortOption[] };
type Fetch = (query: Query) => Promise<ListingResponse>;

type PagedSource = {
  fetchProductIndex?(query: Query): Promise<ListingResponse>;
  fetchProductResults?(query: Query): Promise<ListingResponse>;
};

const getPaging = (record: Query | ListingResponse): Paging => record.pageData ?? record;

/** Creates keys for listings, regardless of the page. A listing may have several names: its id and its handle. */
function createListingKeys() {
  const canonicalNames = new Map<string, string>();
  const defaultSorts = new Map<string, string | undefined>();
  const getName = ({ categoryId, handle, id, keyword, searchTerm }: Query) => {
    const name = JSON.stringify([categoryId ?? id, handle, keyword ?? searchTerm]);
    return canonicalNames.get(name) ?? name;
  };
  return {
    getKey(query: Query): string {
      const name = getName(query);
      const selected = Object.entries(query.refinements ?? {}).flatMap(([id, values]) =>
        values.map((value) => JSON.stringify([id, value])),
      );
      return JSON.stringify([name, query.sortBy || defaultSorts.get(name), selected.sort()]);
    },
    /** Stores the id of a listing that was requested by its handle, and the default order of the source. */
    storeResponse(query: Query, { id, sortingOptions }: ListingResponse) {
      if (id !== undefined) canonicalNames.set(getName(query), getName({ id }));
      if (!query.sortBy) defaultSorts.set(getName(query), findSelectedSort(sortingOptions)?.id);
    },
  };
}

/**
 * Makes a source of products ignore outdated cursors. Published pages keep old ones when a listing is sorted, filtered
 * or paged backwards. Without the check, the source would continue in the middle of another listing.
 */
export function withoutStaleCursors<S extends PagedSource>(source: S): S {
  const cursors = new Map<string, { listing: string; page: number }>();
  const { getKey, storeResponse } = createListingKeys();

  function removeStaleCursors(paging: Paging, listing: string) {
    for (const name of ['nextCursor', 'prevCursor'] as const) {
      const cursor = cursors.get(paging[name] ?? '');
      if (cursor && cursor.listing !== listing) delete paging[name];
    }
    const { nextCursor = '', page, prevCursor = '' } = paging;
    const [next, previous] = [cursors.get(nextCursor), cursors.get(prevCursor)];
    if (!next || !previous || page === undefined) return;
    const isGoingBack = Math.abs(previous.page - page) < Math.abs(next.page - page);
    delete paging[isGoingBack ? 'nextCursor' : 'prevCursor'];
  }

  const getPage = ({ nextCursor, page, prevCursor }: Paging) =>
    page ?? cursors.get(nextCursor ?? prevCursor ?? '')?.page ?? 0;

  const trackCursors =
    (fetch: Fetch): Fetch =>
    async (query) => {
      // The source gets a copy, since it may write to its query.
      const request: Query = JSON.parse(JSON.stringify(query));
      removeStaleCursors(getPaging(request), getKey(query));
      const page = getPage(getPaging(request));
      const response = await fetch(request);
      storeResponse(query, response);
      const listing = getKey(query);
      const { nextCursor, prevCursor } = getPaging(response);
      if (nextCursor) cursors.set(nextCursor, { listing, page: page + 1 });
      if (prevCursor) cursors.set(prevCursor, { listing, page: page - 1 });
      return response;
    };

  const trackedOperations = (['fetchProductIndex', 'fetchProductResults'] as const).flatMap((name) => {
    const fetch = source[name]?.bind(source);
    return fetch ? [[name, trackCursors(fetch)]] : [];
  });
  return Object.assign(Object.create(source), Object.fromEntries(trackedOperations));
}
