import { readRetryAfter } from '@framework/http/readRetryAfter';
import { MutationCache, QueryCache, QueryClient, type QueryKey } from '@tanstack/react-query';
import { ONE_HOUR_IN_MS, ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { injectCacheToLogging, logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';

/** Returns the service that a query reads from: the first part of its key. */
const getSource = (key: QueryKey | undefined): string => (typeof key?.[0] === 'string' ? key[0] : 'unknown');

const retryOptions = {
  retry: 0,
  /** The first retry follows immediately, the second after ten seconds, and later ones after two minutes. */
  retryDelay: (retry: number) => Math.min((10 * ONE_SECOND_IN_MS) ** retry, 2 * ONE_MINUTE_IN_MS),
  /** Without a connection, requests fail, so that the screen shows an error instead of loading forever. */
  networkMode: 'always' as const,
};

/** How often a failed query is retried: a number, or a function that decides after each failure. */
export type Retries = number | ((failures: number, error: Error) => boolean);

/** Excludes the failures of busy services: screens refetch those queries when the service allows it. */
export const unlessServiceBusy =
  (retries: Retries = 0) =>
  (failures: number, error: Error): boolean =>
    !readRetryAfter(error) && (typeof retries === 'function' ? retries(failures, error) : failures < retries);

/** The app's only cache of server data. Reports each query and mutation that has failed after all its retries. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({
    onError: (error, { queryKey }) =>
      logSentryError(error, getSource(queryKey), { data: getDataFromError(error) }),
    // Restarts the backoff of screens, which depends on this number. The library never resets it.
    onSuccess: (_data, query) => {
      if (query.state.errorUpdateCount) query.setState({ errorUpdateCount: 0 });
    },
  }),
  mutationCache: new MutationCache({
    // Reports a mutation's `meta`, or else its variables. With `meta`, an error is reported even if it already was.
    onError: (error, variables, _result, { options: { meta, mutationKey } }) =>
      logSentryError(error, getSource(mutationKey), {
        data: { ...getDataFromError(error), ...(meta ?? { variables }) },
        allowDuplicate: meta !== undefined,
      }),
  }),
  defaultOptions: {
    queries: {
      ...retryOptions,
      // `resume.ts` does this, and treats a new connection like a return to the app.
      refetchOnReconnect: false,
      staleTime: ONE_HOUR_IN_MS,
    },
    mutations: retryOptions,
  },
});

/** Returns the cached data under exactly this key, without fetching. */
export const getQueryData = (key: QueryKey): unknown => queryClient.getQueryData(key);

injectCacheToLogging(getQueryData);
