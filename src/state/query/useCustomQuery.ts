import { useWait } from '@platform/waits';
import {
  type QueryFunctionContext,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';
import { use } from 'react';
import { OnShowContext } from '@/core/query/returns';
import type { Result } from './answer';
import { extendState } from './extendState';
import { steadyFailure } from './steadyFailure';
import { useIsLoggedIn } from './useIsLoggedIn';
import { useQueryFn } from './useQueryFn';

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
