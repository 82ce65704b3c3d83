import type { QueryKey } from '@tanstack/react-query';
import { createChangeDetector, type HasChanged } from '@/core/changes/createChangeDetector';
import { g } from '@/core/guards/g';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

type Call = { response: Promise<unknown>; hasChanged: HasChanged };

/** The whole app's pending calls. */
const calls = new Map<string, Call>();

const hasPageParam = g.object({ pageParam: g.nonNullable() });

/** The pages of a list share a key, so the page's parameter is part of the id. */
const getCallId = (queryKey: QueryKey, context: unknown): string =>
  JSON.stringify(hasPageParam(context) ? [queryKey, context.pageParam] : queryKey);

/** Shares a pending request of the same query, unless the data has changed since it started. */
export const mutexQueryFn =
  <C, T>({ queryFn, queryKey }: { queryFn: (context: C) => Promise<T>; queryKey: QueryKey }) =>
  (context: C): Promise<T> => {
    const id = getCallId(queryKey, context);
    const pendingCall = calls.get(id);
    if (pendingCall && !pendingCall.hasChanged(queryKey)) {
      logSentryBreadcrumb(`${JSON.stringify(queryKey)} request duplicated.`);
      // All calls under one key have the same type of response.
      return pendingCall.response as Promise<T>;
    }
    const hasChanged = createChangeDetector();
    const response = queryFn(context).finally(() => {
      if (calls.get(id)?.response === response) calls.delete(id);
    });
    calls.set(id, { response, hasChanged });
    return response;
  };
