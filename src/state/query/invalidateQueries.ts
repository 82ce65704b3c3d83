import { noop, type QueryFilters, type QueryKey } from '@tanstack/react-query';
import { noteChangeOf } from '@/core/changes/watchChanges';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';

const DELAY_MS = 2000;

/**
 * Asks again for all that is being read, since those answers may be out of date. Whoever waits for one gets the new one.
 * The cache itself does so only for visible queries with data.
 */
export function restartReads(filters: QueryFilters & { queryKey: QueryKey }): void {
  noteChangeOf(filters.queryKey);
  for (const query of queryClient.getQueryCache().findAll(filters)) {
    if (query.state.fetchStatus === 'idle') continue;
    void query.cancel({ silent: true });
    query.fetch().catch(noop);
  }
}

/** Marks all queries under these keys as out of date, so that the next screen with one of them fetches it again. */
export function outdateQueries(...keys: QueryKey[]): void {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
  // Only now, since some queries read others.
  for (const queryKey of keys) restartReads({ queryKey });
}

/** The same, but visible screens fetch theirs at once. */
export async function invalidateQueries(...keys: QueryKey[]): Promise<void> {
  outdateQueries(...keys);
  const refetch = (queryKey: QueryKey) =>
    queryClient.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  await Promise.all(keys.map(refetch));
}

/** Invalidates queries after a wait, for changes that a service shows late. The wait may be the first argument. */
export async function delayedInvalidateQueries(...args: (number | QueryKey)[]): Promise<void> {
  const [first] = args;
  await delay(typeof first === 'number' ? first : DELAY_MS);
  await invalidateQueries(...args.filter((arg) => typeof arg !== 'number'));
}
