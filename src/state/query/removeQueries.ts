import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { forgetCalls } from './mutexQueryFn';

/** Drops everything under these keys, changes included; what is still being fetched under them is not kept. */
export async function removeQueries(...keys: QueryKey[]): Promise<void> {
  const mutations = queryClient.getMutationCache();
  for (const key of keys) {
    queryClient.removeQueries({ queryKey: key });
    for (const mutation of mutations.findAll({ mutationKey: key })) mutations.remove(mutation);
    forgetCalls(key);
  }
}
