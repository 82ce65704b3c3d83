import type { Query, QueryKey } from '@tanstack/react-query';
import { createStateService } from '@/core/externalState/createExternalState';
import { queryClient } from '@/core/query/queryClient';
import { forgetCalls } from './mutexQueryFn';

const removed = createStateService<readonly QueryKey[]>([]);

const isShown = (query: Query): boolean => query.getObserversCount() > 0;

/**
 * Drops everything under these keys, changes included; what is still being fetched under them is not kept. Screens that
 * show something of it are empty at once, and read it anew.
 */
export async function removeQueries(...keys: QueryKey[]): Promise<void> {
  const mutations = queryClient.getMutationCache();
  for (const queryKey of keys) {
    queryClient.removeQueries({ queryKey, predicate: (query) => !isShown(query) });
    void queryClient.resetQueries({ queryKey });
    for (const mutation of mutations.findAll({ mutationKey: queryKey })) mutations.remove(mutation);
    forgetCalls(queryKey);
  }
  removed.setState(keys);
}

/** For what a service has answered outside the cache: calls whenever all queries of that service are dropped. */
export const watchRemoval = (service: string, onRemoved: () => void): (() => void) =>
  removed.subscribe(() => {
    if (removed.getState().some(([source, ...rest]) => source === service && !rest.length)) onRemoved();
  });
