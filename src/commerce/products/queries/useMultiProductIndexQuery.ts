import type { PageData, SelectedRefinements } from '@framework/commerce-integration';
import type { InfiniteData, QueryState } from '@tanstack/react-query';
import { type HasChanged, watchChanges } from '@/core/changes/watchChanges';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { definePagedQuery, getPagedKey, useDefinedPages } from '@/state/query/definePagedQuery';
import { fillQuery } from '@/state/query/setQueryData';
import { readColors } from './availability';
import { retryOptions } from './retryOptions';
import { fetchProductPage, getProductIndexKey, type Listing, PAGE_SIZE } from './useProductIndexQuery';

export type MultiListing = {
  /** The collections by handle or id, in the order in which they are read. */
  categoryIds: readonly string[];
  initialPageSize: number;
  pageSize: number;
  refinements?: SelectedRefinements;
  sortBy?: string;
};

/** The start of the next page: a collection, and the position in it. */
type Place = { categoryIndex: number; pageData?: PageData };

type Page = { productIndexes: CorlaProductIndex[]; next?: Place };

type Pages = InfiniteData<CorlaProductIndex | null, PageData | undefined>;

/**
 * Whether a page directly follows the cached pages of its collection, or is the first one. Nothing follows a stale list,
 * or one that was read to its end.
 */
function isNextPage({ nextCursor }: PageData, cached: QueryState<Pages> | undefined): boolean {
  if (!cached?.data) return !nextCursor;
  const last = cached.data.pages.at(-1)?.pageData;
  return !cached.isInvalidated && Boolean(last?.hasNextPage && nextCursor && nextCursor === last.nextCursor);
}

/** Adds a page to the cached list of its collection, so that the collection's own screen can begin with it. */
function cacheForOwnScreen(
  query: Listing,
  request: PageData,
  answer: CorlaProductIndex,
  hasChanged: HasChanged,
): void {
  const key = getPagedKey(getProductIndexKey({ ...query, id: answer.handle ?? query.id }), PAGE_SIZE);
  const cached = queryClient.getQueryState<Pages>(key);
  // An empty page is not stored, since the collection's own screen checks the member's access again.
  if (!answer.products.length || !isNextPage(request, cached)) return;
  const { pageParams = [], pages = [] } = cached?.data ?? {};
  const list = { pages: [...pages, answer], pageParams: [...pageParams, request] };
  // The list keeps the age of its first page.
  fillQuery(key, list, hasChanged, { updatedAt: cached?.dataUpdatedAt || undefined });
}

/**
 * Fills a page from one collection after another. A collection that can't be read is skipped, so that the others are
 * still shown.
 */
async function fetchPage(
  { categoryIds, initialPageSize, pageSize, ...listing }: MultiListing,
  from: Place | undefined,
  hasChanged: HasChanged,
): Promise<Page> {
  const first = from?.categoryIndex ?? 0;
  const productIndexes: CorlaProductIndex[] = [];
  let room = from ? pageSize : initialPageSize;
  let failure: unknown;
  for (const [index, id] of categoryIds.entries()) {
    if (index < first) continue;
    if (room <= 0) return { productIndexes, next: { categoryIndex: index } };
    const request = { ...(index === first && from?.pageData), limit: room };
    try {
      const answer = await fetchProductPage({ ...listing, id }, request);
      cacheForOwnScreen({ ...listing, id }, request, answer, hasChanged);
      if (answer.products.length) productIndexes.push(answer);
      room -= answer.products.length;
      if (answer.pageData?.hasNextPage) {
        return { productIndexes, next: { categoryIndex: index, pageData: answer.pageData } };
      }
    } catch (error) {
      logError(`Failed to fetch products for category ${id}:`, error);
      failure = error;
    }
  }
  if (failure && !productIndexes.length) throw failure;
  return { productIndexes };
}

export const multiProductIndexQuery = definePagedQuery((options: MultiListing) => ({
  key: getProductIndexKey({ ...options, id: options.categoryIds.join(',') }),
  fetch: async (from?: Place) => {
    const hasChanged = watchChanges();
    const page = await fetchPage(options, from, hasChanged);
    void readColors(
      page.productIndexes.flatMap(({ products }) => products),
      hasChanged,
    );
    return page;
  },
  getNext: (last) => last?.next,
  pageSize: options.pageSize,
  access: 'everybody',
  ...retryOptions,
}));

/** Reads the products of several collections as one list, page by page. */
export const useMultiProductIndexQuery = (options: MultiListing) =>
  useDefinedPages(multiProductIndexQuery(options), { enabled: options.categoryIds.length > 0 });
