import type { DataTag, QueryKey, SetDataOptions } from '@tanstack/react-query';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { queryClient } from '@/core/query/queryClient';
import { getKeyParts } from './logQueryFn';

/** A query key with the type of its data: writing another type does not compile. */
export type TypedKey<T> = DataTag<QueryKey, T>;

/** The type that may be written under a key; any type under a plain key. */
type KeptUnder<K extends QueryKey> = K extends TypedKey<infer T> ? T : unknown;

/** Puts data into the cache as if it had been fetched; screens that show the query are updated. */
export function setQueryData<K extends QueryKey>(
  queryKey: K,
  queryData: KeptUnder<K>,
  { hideBreadcrumb = false, ...options }: SetDataOptions & { hideBreadcrumb?: boolean } = {},
) {
  if (!hideBreadcrumb) {
    logSentryBreadcrumb(['Set', ...getKeyParts(queryKey), 'done'].join(' | '), {
      category: 'query.done',
      type: 'transaction',
      data: { queryData },
    });
  }
  return queryClient.setQueryData<unknown>(queryKey, queryData, options);
}
