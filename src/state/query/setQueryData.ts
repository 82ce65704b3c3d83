import { type DataTag, hashKey, type QueryKey, type SetDataOptions } from '@tanstack/react-query';
import { type HasChanged, recordChange } from '@/core/changes/watchChanges';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { queryClient } from '@/core/query/queryClient';
import { getKeyParts } from './logQueryFn';

/** A query key with the type of its data: writing another type does not compile. */
export type TypedKey<T> = DataTag<QueryKey, T>;

/** The type that may be written under a key; any type under a plain key. */
type DataUnder<K extends QueryKey> = K extends TypedKey<infer T> ? T : unknown;

/** Also clears `fetchFailureReason`, which `setQueryData` would keep, and which screens use. */
function putData<K extends QueryKey>(queryKey: K, data: DataUnder<K>, options?: SetDataOptions) {
  const query = queryClient.getQueryCache().get(hashKey(queryKey));
  if (query?.state.fetchFailureReason) query.setState({ fetchFailureReason: null });
  return queryClient.setQueryData<unknown>(queryKey, data, options);
}

/**
 * Writes the result of a change to the cache, and updates the screens that show the query. A pending response of the
 * query is ignored, and its callers get the new data.
 */
export function setQueryData<K extends QueryKey>(queryKey: K, queryData: DataUnder<K>) {
  logSentryBreadcrumb(['Set', ...getKeyParts(queryKey), 'done'].join(' | '), {
    category: 'query.done',
    type: 'transaction',
    data: { queryData },
  });
  recordChange(queryKey);
  const cachedData = putData(queryKey, queryData);
  void queryClient.cancelQueries({ queryKey, exact: true });
  return cachedData;
}

/**
 * Writes a part of another query's response to the cache, unless it is stale: `hasChanged` has watched since that query
 * was sent.
 */
export function fillQuery<K extends QueryKey>(
  queryKey: K,
  queryData: DataUnder<K>,
  hasChanged: HasChanged,
  options?: SetDataOptions,
): void {
  if (!hasChanged(queryKey)) putData(queryKey, queryData, options);
}
