import { noop, type Query, type QueryKey } from '@tanstack/react-query';
import { recordChange } from '@/core/changes/createChangeDetector';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';

const DELAY_MS = 2000;

const isFetching = ({ state }: Query): boolean => state.fetchStatus !== 'idle';

/** Restarts a pending query. Callers that wait for the old response get the new one. */
function restart(query: Query): Promise<unknown> {
  void query.cancel({ silent: true });
  return query.fetch();
}

/**
 * Marks all queries under these keys as stale, so that they are refetched when a screen next uses them. Pending queries
 * restart immediately, which the cache itself only does for visible queries with data.
 */
export function markQueriesStale(...keys: QueryKey[]): void {
  const cache = queryClient.getQueryCache();
  const pendingQueries = keys.flatMap((queryKey) => cache.findAll({ queryKey, predicate: isFetching }));
  for (const queryKey of keys) {
    recordChange(queryKey);
    void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
  }
  // Not earlier, since some queries read other queries.
  for (const query of new Set(pendingQueries)) restart(query).catch(noop);
}

/** Like `markQueriesStale`, but refetches the queries of open screens immediately, even of covered ones. */
export async function invalidateQueries(...keys: QueryKey[]): Promise<void> {
  markQueriesStale(...keys);
  const refetch = (queryKey: QueryKey) =>
    queryClient.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  await Promise.all(keys.map(refetch));
}

/** Invalidates queries after a delay, for services that apply changes late. The first argument may be the delay. */
export async function delayedInvalidateQueries(...args: (number | QueryKey)[]): Promise<void> {
  const [first] = args;
  await delay(typeof first === 'number' ? first : DELAY_MS);
  await invalidateQueries(...args.filter((arg) => typeof arg !== 'number'));
}
