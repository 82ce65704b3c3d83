import {
  hashKey,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { useRef } from 'react';
import type { ListHandle } from '@/components/ui/RecyclingList';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { LazyPDP } from '@/screens/product/PDP/LazyPDP';
import { refetchInfiniteQuery } from '@/state/query/definePagedQuery';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useHasFailed } from '@/state/query/useHasFailed';
import type { PIPData } from './PIPDataContext';

type Pages = InfiniteData<CorlaProductIndex | null, unknown>;

type Query = Pick<
  UseInfiniteQueryResult<Pages>,
  'data' | 'failureCount' | 'fetchNextPage' | 'hasNextPage' | 'isError' | 'isFetchingNextPage'
> & { queryKey: QueryKey };

/** Merges all pages into the first page's record, without duplicate products. */
function joinPages(data: Pages | undefined): CorlaProductIndex | undefined {
  const [first] = data?.pages ?? [];
  if (!first) return undefined;
  const products = infiniteDataToData(data, (page) => page?.products) ?? [];
  return { ...first, products: [...new Map(products.map((product) => [product.id, product])).values()] };
}

/** Returns the part of `PIPData` that comes from a paginated list. */
export function useProductList(query: Query, { refetch }: { refetch: () => Promise<unknown> }) {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage, queryKey } = query;
  const pipFlatListRef = useRef<ListHandle>(null);
  const hasFailed = useHasFailed(query);
  // Nearly every press on a list opens a product, and the first one comes soon.
  usePrefetch(LazyPDP.prefetch, 0);
  // No hook may come between this and its use: the React Compiler couldn't memoize it, and all rows would render again.
  const productIndex = joinPages(data);
  const sortOption = productIndex?.sortingOptions?.find(({ isSelected }) => isSelected);
  const isMissing = hasFailed && !productIndex;
  return {
    productIndex,
    productIndexKey: hashKey(queryKey),
    productIndexIsLoading: !data && !isMissing,
    productIndexHasFailed: isMissing,
    productIndexHasNextPage: hasNextPage,
    productIndexIsFetchingNextPage: isFetchingNextPage,
    productIndexFetchNextPage: async (options) => {
      if (hasNextPage && !isFetchingNextPage) await fetchNextPage(options);
    },
    productIndexRefetch: () => refetchInfiniteQuery({ data, queryKey, refetchFn: refetch }),
    sortOption,
    pipFlatListRef,
  } satisfies Partial<PIPData>;
}
