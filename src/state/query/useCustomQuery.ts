import { useWait } from '@platform/layout/waits';
import {
  type QueryFunctionContext,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';
import { use } from 'react';
import { useSelector } from 'react-redux';
import { OnShowContext } from '@/core/query/returns';
import { useStoreFlag } from '@/core/store/flags';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { Result } from './answer';
import { hasNameConfigured } from './hasNameConfigured';
import { logQueryFn } from './logQueryFn';
import { mutexQueryFn } from './mutexQueryFn';

/**
 * Adds members to a query's state without reading it. Reading a member subscribes the screen to it, so a copy would
 * draw the screen again for every change.
 */
export function extendState<S extends object, M extends object>(state: S, more: M): S & M {
  const getSource = (name: PropertyKey) => (Object.hasOwn(more, name) ? more : state);
  const extended = new Proxy(state, {
    get: (_state, name) => Reflect.get(getSource(name), name),
    has: (_state, name) => name in getSource(name),
    ownKeys: () => [...new Set([...Reflect.ownKeys(state), ...Reflect.ownKeys(more)])],
    getOwnPropertyDescriptor: (_state, name) => Reflect.getOwnPropertyDescriptor(getSource(name), name),
  });
  return extended as S & M;
}

type Waiting = {
  readonly isError: boolean;
  readonly isFetchedAfterMount: boolean;
  readonly isLoading: boolean;
};

/**
 * Keeps a failed query marked as failed while it is fetched again, so that the notice of the failure stays and the
 * screen doesn't jump.
 */
export function steadyFailure(query: Waiting) {
  const isAskedAnew = () => query.isLoading && query.isFetchedAfterMount;
  return {
    get isError(): boolean {
      return query.isError || isAskedAnew();
    },
    get isLoading(): boolean {
      return query.isLoading && !isAskedAnew();
    },
  };
}

type Options<C, T> = {
  queryFn: (context: C) => Result<T> | Promise<Result<T>>;
  queryKey: QueryKey;
  hideLog?: boolean;
};

/** Wraps a screen's query function for the cache. Remote configuration may make equal calls share one request. */
export function useQueryFn<C, T>(options: Options<C, T>): (context: C) => Promise<T | null> {
  const { mutex_enabled } = useStoreFlag('remoteConfig');
  const queryFn = logQueryFn(options);
  return mutex_enabled ? mutexQueryFn({ queryFn, queryKey: options.queryKey }) : queryFn;
}

/** Whether a customer is signed in and has given a name. */
export function useIsLoggedIn(): boolean {
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  return hasNameConfigured(useSelector(accountSelector)) && isAuthenticated;
}

/** With `select` a screen reads a part of the data, and is drawn again only when that part changes. */
export type ScreenOptions<T, S = T | null> = Omit<
  UseQueryOptions<T | null, Error, S>,
  'queryKey' | 'queryFn' | 'enabled'
> & {
  allowUnauthenticated?: boolean;
  enabled?: boolean;
  hideLog?: boolean;
};

/** Reads a query for a screen. It waits until somebody is signed in, unless signed-out shoppers may read it too. */
export function useCustomQuery<T, S = T | null>(
  queryKey: QueryKey,
  queryFn: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>,
  { allowUnauthenticated = false, enabled = true, hideLog, ...options }: ScreenOptions<T, S> = {},
) {
  const isLoggedIn = useIsLoggedIn();
  const query = useQuery<T | null, Error, S>({
    ...options,
    enabled: (allowUnauthenticated || isLoggedIn) && enabled,
    queryFn: useQueryFn({ queryFn, queryKey, hideLog }),
    queryKey,
    refetchOnWindowFocus: use(OnShowContext),
  });
  const state = extendState(query, steadyFailure(query));
  useWait(state);
  return extendState(state, { queryKey });
}
