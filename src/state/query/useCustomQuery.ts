import {
  type QueryFunctionContext,
  type QueryKey,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';
import type { Result } from './answer';
import { extendState } from './extendState';
import { useIsLoggedIn } from './useIsLoggedIn';
import { useQueryFn } from './useQueryFn';

export type ScreenOptions<T> = Omit<UseQueryOptions<T | null>, 'queryKey' | 'queryFn' | 'enabled'> & {
  allowUnauthenticated?: boolean;
  enabled?: boolean;
  hideLog?: boolean;
};

/** A screen's query; it waits for a signed-in customer unless signed-out shoppers may read it too. */
export function useCustomQuery<T>(
  queryKey: QueryKey,
  queryFn: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>,
  { allowUnauthenticated = false, enabled = true, hideLog, ...options }: ScreenOptions<T> = {},
) {
  const isLoggedIn = useIsLoggedIn();
  const query = useQuery<T | null>({
    ...options,
    enabled: (allowUnauthenticated || isLoggedIn) && enabled,
    queryFn: useQueryFn({ queryFn, queryKey, hideLog }),
    queryKey,
  });
  return extendState(query, { queryKey });
}
