import { useWait } from '@platform/layout/waits';
import type { QueryKey } from '@tanstack/react-query';
import { use } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { OnShowContext, OpenedAtContext } from '@/core/query/resume';
import { isServiceBusy } from '@/core/query/useQueryRetries';
import { useStoreFlag } from '@/core/store/flags';
import { getAge } from '@/core/utilities/timing';
import type { Result } from './answer';
import { useIsLoggedIn } from './loginGate';
import { logQueryFn } from './logQueryFn';
import { mutexQueryFn } from './mutexQueryFn';

/** The common part of queries and paged queries when a screen reads them. */

type ScreenQuery<C, T> = {
  queryFn: (context: C) => Result<T> | Promise<Result<T>>;
  queryKey: QueryKey;
  /** Whether signed-out shoppers may read it too. Otherwise it waits until somebody is signed in. */
  allowUnauthenticated?: boolean;
  enabled?: boolean;
  hideLog?: boolean;
};

type Failed = Parameters<typeof isServiceBusy>[0] & { state: { errorUpdatedAt: number } };

/** How long a failed query is left alone when another part of the same screen shows it as well. */
const RETRY_GAP_MS = 15 * ONE_SECOND_IN_MS;

/** A screen's options for the cache. Remote configuration may make equal calls share one request. */
export function useQueryOptions<C, T>(screenQuery: ScreenQuery<C, T>) {
  const { allowUnauthenticated = false, enabled = true, queryKey } = screenQuery;
  const isLoggedIn = useIsLoggedIn();
  const { mutex_enabled } = useStoreFlag('remoteConfig');
  const isOnShow = use(OnShowContext);
  const openedAt = use(OpenedAtContext);
  const queryFn = logQueryFn(screenQuery);
  return {
    enabled: (allowUnauthenticated || isLoggedIn) && enabled,
    queryFn: mutex_enabled ? mutexQueryFn({ queryFn, queryKey }) : queryFn,
    queryKey,
    refetchOnWindowFocus: (query: Failed) => isOnShow() && !isServiceBusy(query),
    retryOnMount: ({ state: { errorUpdatedAt } }: Failed) =>
      errorUpdatedAt < openedAt || getAge(errorUpdatedAt) > RETRY_GAP_MS,
  };
}

type State = {
  readonly isError: boolean;
  readonly isFetchedAfterMount: boolean;
  readonly isLoading: boolean;
};

/** The state of a query, for its screen. */
export function useSteadyState<S extends State>(query: S) {
  const state = extendState(query, steadyFailure(query));
  useWait(state);
  return state;
}

/**
 * Keeps a failed query marked as failed while it is refetched, so that the notice of the failure stays and the
 * screen doesn't jump.
 */
function steadyFailure(query: State) {
  const isLoadingAgain = () => query.isLoading && query.isFetchedAfterMount;
  return {
    get isError(): boolean {
      return query.isError || isLoadingAgain();
    },
    get isLoading(): boolean {
      return query.isLoading && !isLoadingAgain();
    },
  };
}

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
