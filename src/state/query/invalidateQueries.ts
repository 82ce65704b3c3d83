import { noop, type Query, type QueryKey } from '@tanstack/react-query';
import { recordChange } from '@/core/changes/watchChanges';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';

const DELAY_MS = 2000;

const isFetching = ({ state }: Query): boolean => state.fetchStatus !== 'idle';

/** Fetches a query from the start. Callers that wait for the pending response get the new one. */
function restart(query: Query): Promise<unknown> {
  void query.cancel({ silent: true });
  return query.fetch();
}

/**
 * Marks all queries under these keys as stale, so that the next screen with one of them refetches it. Pending ones
 * start again at once, and their callers get the new response: the cache itself does so only for visible queries with
 * data.
 */
export function markQueriesStale(...keys: QueryKey[]): void {
  const cache = queryClient.getQueryCache();
  const pendingQueries = keys.flatMap((queryKey) => cache.findAll({ queryKey, predicate: isFetching }));
  for (const queryKey of keys) {
    recordChange(queryKey);
    void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
  }
  // Not earlier, since some queries read others.
  for (const query of new Set(pendingQueries)) restart(query).catch(noop);
}

/** The same, but open screens refetch theirs at once, even those below the visible one. */
export async function invalidateQueries(...keys: QueryKey[]): Promise<void> {
  markQueriesStale(...keys);
  const refetch = (queryKey: QueryKey) =>
    queryClient.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  await Promise.all(keys.map(refetch));
}

/** Invalidates queries after a delay, for changes that a service shows late. The delay may be the first argument. */
export async function delayedInvalidateQueries(...args: (number | QueryKey)[]): Promise<void> {
  const [first] = args;
  await delay(typeof first === 'number' ? first : DELAY_MS);
  await invalidateQueries(...args.filter((arg) => typeof arg !== 'number'));
}
