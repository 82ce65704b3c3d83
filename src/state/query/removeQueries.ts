import { createObservableValue } from '@framework/state/createExternalState';
import type { Query, QueryKey } from '@tanstack/react-query';
import { recordChange } from '@/core/changes/createChangeDetector';
import { queryClient } from '@/core/query/queryClient';

const removed = createObservableValue<readonly QueryKey[]>([]);

const isObserved = (query: Query): boolean => query.getObserversCount() > 0;

/**
 * Removes all queries and mutations under these keys, and ignores pending responses. Open screens lose their data, and
 * fetch it again.
 */
export async function removeQueries(...keys: QueryKey[]): Promise<void> {
  const mutations = queryClient.getMutationCache();
  for (const queryKey of keys) {
    recordChange(queryKey);
    queryClient.removeQueries({ queryKey, predicate: (query) => !isObserved(query) });
    void queryClient.resetQueries({ queryKey });
    for (const mutation of mutations.findAll({ mutationKey: queryKey })) mutations.remove(mutation);
  }
  removed.setState(keys);
}

/** Calls `onRemoved` when all queries of a service are removed. For code that stores responses outside of the cache. */
export const watchRemoval = (service: string, onRemoved: () => void): (() => void) =>
  removed.subscribe(() => {
    if (removed.getState().some(([source, ...rest]) => source === service && !rest.length)) onRemoved();
  });
