import { type DataTag, hashKey, type QueryKey, type SetDataOptions } from '@tanstack/react-query';
import { type HasChanged, noteChangeOf } from '@/core/changes/watchChanges';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { queryClient } from '@/core/query/queryClient';
import { getKeyParts } from './logQueryFn';

/** A query key with the type of its data: writing another type does not compile. */
export type TypedKey<T> = DataTag<QueryKey, T>;

/** The type that may be written under a key; any type under a plain key. */
type KeptUnder<K extends QueryKey> = K extends TypedKey<infer T> ? T : unknown;

/** Screens go by the reason of the last failure, which the cache itself would keep beside new data. */
function putData<K extends QueryKey>(queryKey: K, data: KeptUnder<K>, options?: SetDataOptions) {
  const query = queryClient.getQueryCache().get(hashKey(queryKey));
  if (query?.state.fetchFailureReason) query.setState({ fetchFailureReason: null });
  return queryClient.setQueryData<unknown>(queryKey, data, options);
}

/**
 * Puts what a change has written into the cache; screens that show the query are updated. If the query is being read,
 * that response is ignored, and whoever waits for it gets the new data.
 */
export function setQueryData<K extends QueryKey>(queryKey: K, queryData: KeptUnder<K>) {
  logSentryBreadcrumb(['Set', ...getKeyParts(queryKey), 'done'].join(' | '), {
    category: 'query.done',
    type: 'transaction',
    data: { queryData },
  });
  noteChangeOf(queryKey);
  const kept = putData(queryKey, queryData);
  void queryClient.cancelQueries({ queryKey, exact: true });
  return kept;
}

/**
 * Puts a part of another query's response into the cache, unless it is stale: `hasChanged` has watched since that query
 * was sent.
 */
export function fillQuery<K extends QueryKey>(
  queryKey: K,
  queryData: KeptUnder<K>,
  hasChanged: HasChanged,
  options?: SetDataOptions,
): void {
  if (!hasChanged(queryKey)) putData(queryKey, queryData, options);
}
