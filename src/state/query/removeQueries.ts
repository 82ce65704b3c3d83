import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { forgetCalls } from './mutexQueryFn';

/** Drops everything under these keys; what is still being fetched under them is not kept. */
export async function removeQueries(...keys: QueryKey[]): Promise<void> {
  keys.forEach((queryKey) => {
    queryClient.removeQueries({ queryKey });
    forgetCalls(queryKey);
  });
}
