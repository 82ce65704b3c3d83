import { isObject } from '@framework/guards/isObject';
import { getRetryDelay } from '@framework/http/createRetry';
import { readRetryAfter } from '@framework/http/readRetryAfter';
import { useReportLoading } from '@platform/layout/loadingContext';
import type { QueryKey } from '@tanstack/react-query';
import { use } from 'react';
import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { ScreenVisibleContext } from '@/core/query/resume';
import { useStoreFlag } from '@/core/store/flags';
import { type Access, useIsLoggedIn } from './loginGate';
import { logQueryFn } from './logQueryFn';
import { mutexQueryFn } from './mutexQueryFn';
import type { Result } from './queryResponse';

/* Shared code of `useDefinedQuery` and `useDefinedPagedQuery`. */

type ScreenQuery<C, T> = {
  queryFn: (context: C) => Result<T> | Promise<Result<T>>;
  queryKey: QueryKey;
  access: Access;
  enabled?: boolean;
  hideLog?: boolean;
};

type AnyQuery = { state: { error: unknown; errorUpdateCount: number; errorUpdatedAt: number } };

const getDelay = ({ state }: AnyQuery): number => getRetryDelay(state.errorUpdateCount, state.error);

const isServerError = (error: unknown): boolean =>
  isObject(error) &&
  (isObject(error.response) ? Number(error.response.status) >= 500 : isServerError(error.cause));

/** Returns whether a query failed because there was no response, or because the service was busy or had an error. */
export const isServiceUnavailable = (error: unknown): boolean =>
  isNetworkError(error) || readRetryAfter(error) !== undefined || isServerError(error);

/** Returns whether the query is waiting to retry, since its service was busy. */
const isServiceBusy = (query: AnyQuery): boolean =>
  readRetryAfter(query.state.error) !== undefined &&
  Date.now() < query.state.errorUpdatedAt + getDelay(query);

/** Returns a query's options. Remote configuration decides whether simultaneous calls share one request. */
export function useQueryOptions<C, T>(screenQuery: ScreenQuery<C, T>) {
  const { access, enabled = true, queryKey } = screenQuery;
  const isLoggedIn = useIsLoggedIn();
  const { mutex_enabled } = useStoreFlag('remoteConfig');
  const isVisible = use(ScreenVisibleContext);
  const queryFn = logQueryFn(screenQuery);
  return {
    enabled: (access === 'everybody' || isLoggedIn) && enabled,
    queryFn: mutex_enabled ? mutexQueryFn({ queryFn, queryKey }) : queryFn,
    queryKey,
    refetchInterval: (query: AnyQuery) =>
      isServiceUnavailable(query.state.error) && isVisible() && getDelay(query),
    refetchOnWindowFocus: (query: AnyQuery) => isVisible() && !isServiceBusy(query),
    retryOnMount: (query: AnyQuery) => !isServiceBusy(query),
  };
}

type State = {
  readonly isError: boolean;
  readonly isFetchedAfterMount: boolean;
  readonly isLoading: boolean;
};

/** Returns a query's state, in which a failure stays visible during a refetch. Also reports whether it is loading. */
export function useScreenQueryState<S extends State>(query: S) {
  const state = extendState(query, preserveFailure(query));
  useReportLoading(state);
  return state;
}

/**
 * Keeps a failed query marked as failed while it is refetched, so that the error message stays and the layout doesn't
 * jump.
 */
function preserveFailure(query: State) {
  const isRefetching = () => query.isLoading && query.isFetchedAfterMount;
  return {
    get isError(): boolean {
      return query.isError || isRefetching();
    },
    get isLoading(): boolean {
      return query.isLoading && !isRefetching();
    },
  };
}

/**
 * Adds properties to a query's state without reading it. Reading a property subscribes the screen to it, so a copy
 * would render the screen again for every change.
 */
export function extendState<S extends object, M extends object>(state: S, extension: M): S & M {
  const getSource = (name: PropertyKey) => (Object.hasOwn(extension, name) ? extension : state);
  const extended = new Proxy(state, {
    get: (_state, name) => Reflect.get(getSource(name), name),
    has: (_state, name) => name in getSource(name),
    ownKeys: () => [...new Set([...Reflect.ownKeys(state), ...Reflect.ownKeys(extension)])],
    getOwnPropertyDescriptor: (_state, name) => Reflect.getOwnPropertyDescriptor(getSource(name), name),
  });
  return extended as S & M;
}
