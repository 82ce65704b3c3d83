import type { QueryKey, SetDataOptions } from '@tanstack/react-query';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { queryClient } from '@/core/query/queryClient';
import { getKeyParts } from './keyParts';
import type { KeptUnder } from './typedKey';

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
