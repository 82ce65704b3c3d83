import type { QueryExecuteOptions, QueryFunctionContext, QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { AuthState } from '@/state/slices/auth';
import type { Result } from './answer';
import { logQueryFn } from './logQueryFn';

type AuthStore = { getState: () => { auth: AuthState } };

/** Makes fetches outside of screens wait until somebody is signed in. */
export function createLoginGate() {
  let store: AuthStore | undefined;
  return {
    injectStore: (given: AuthStore): void => {
      store = given;
    },
    isOpen: (): boolean => store !== undefined && isAuthenticatedSelector(store.getState()),
  };
}

/**
 * "auto" takes any cached data, "always" only fresh data, and "never" fetches nothing. "anew" fetches in any case, for a
 * caller who knows of a change.
 */
export type RefetchMode = 'auto' | 'always' | 'never' | 'anew';

type FetchOptions<T> = Omit<QueryExecuteOptions<T>, 'queryKey' | 'queryFn'> & {
  allowUnauthenticated?: boolean;
  hideLog?: boolean;
  refetch?: RefetchMode;
};

const gate = createLoginGate();

export const injectStoreToFetchQuery = gate.injectStore;

/** Reads a query outside of screens. Gives nothing to a signed-out shopper unless that is allowed. */
export async function fetchQuery<T>(
  queryKey: QueryKey,
  queryFn: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>,
  { allowUnauthenticated, hideLog, refetch = 'auto', ...options }: FetchOptions<T | null> = {},
): Promise<T | null | undefined> {
  if (!allowUnauthenticated && !gate.isOpen()) return undefined;
  if (refetch === 'never') return queryClient.getQueryData<T>(queryKey);
  return queryClient.query<T | null>({
    ...options,
    ...(refetch === 'auto' && { staleTime: 'static' }),
    ...(refetch === 'anew' && { staleTime: 0 }),
    queryKey,
    queryFn: logQueryFn({ queryFn, queryKey, hideLog, isFetch: true }),
  });
}
