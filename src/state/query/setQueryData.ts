import { type DataTag, hashKey, type QueryKey, type SetDataOptions } from '@tanstack/react-query';
import { type HasChanged, recordChange } from '@/core/changes/createChangeDetector';
import { logTransaction } from '@/core/logging/breadcrumbs';
import { queryClient } from '@/core/query/queryClient';
import { getKeyParts } from './logQueryFn';

/** A query key with the type of its data: writing another type does not compile. */
export type TypedKey<T> = DataTag<QueryKey, T>;

/** The type of the data under a key; unknown for an untyped key. */
type DataOf<K extends QueryKey> = K extends TypedKey<infer T> ? T : unknown;

/** Writes data and clears `fetchFailureReason`, which the library's `setQueryData` doesn't do. */
function writeData<K extends QueryKey>(queryKey: K, data: DataOf<K>, options?: SetDataOptions) {
  const query = queryClient.getQueryCache().get(hashKey(queryKey));
  if (query?.state.fetchFailureReason) query.setState({ fetchFailureReason: null });
  return queryClient.setQueryData<unknown>(queryKey, data, options);
}

/**
 * Writes the result of a change to the cache, and updates the screens that show the query. A pending response of the
 * query is ignored, and its callers get the new data.
 */
export function setQueryData<K extends QueryKey>(queryKey: K, queryData: DataOf<K>) {
  logTransaction(['Set', ...getKeyParts(queryKey), 'done'].join(' | '), 'query.done', { queryData });
  recordChange(queryKey);
  const cachedData = writeData(queryKey, queryData);
  void queryClient.cancelQueries({ queryKey, exact: true });
  return cachedData;
}

/**
 * Writes data from another query's response to the cache, unless it has changed since that request; see
 * `createChangeDetector`.
 */
export function writeUnlessChanged<K extends QueryKey>(
  queryKey: K,
  queryData: DataOf<K>,
  hasChanged: HasChanged,
  options?: SetDataOptions,
): void {
  if (!hasChanged(queryKey)) writeData(queryKey, queryData, options);
}
