import type { InfiniteData, QueryKey } from '@tanstack/react-query';
import { setQueryData } from './setQueryData';

type Options = {
  data: InfiniteData<unknown, unknown> | undefined;
  queryKey: QueryKey;
  refetchFn: () => unknown;
};

/** Fetches a list again from its first page. The cache's own refetch would load every page that it holds. */
export async function refetchInfiniteQuery({ data, queryKey, refetchFn }: Options): Promise<void> {
  if (data?.pages) setQueryData(queryKey, { ...data, pages: data.pages.slice(0, 1) });
  await refetchFn();
}
