import type { InfiniteData, QueryKey } from '@tanstack/react-query';
import { setQueryData } from './setQueryData';

type Options = {
  data: InfiniteData<unknown, unknown> | undefined;
  queryKey: QueryKey;
  refetchFn: () => unknown;
};

/** Loads a list anew from its first page; by itself the cache would load every page that it holds. */
export async function refetchInfiniteQuery({ data, queryKey, refetchFn }: Options): Promise<void> {
  if (data?.pages) setQueryData(queryKey, { ...data, pages: data.pages.slice(0, 1) });
  await refetchFn();
}
