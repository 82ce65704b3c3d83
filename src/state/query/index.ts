/** What the layer is made of. The app imports each from its own file, `defineQuery` and its hooks above all. */
export { handleMutationError, handleQueryError } from '@/core/query/errorHooks';
export { QueryProvider } from '@/core/query/QueryProvider';
export { getQueryData, queryClient } from '@/core/query/queryClient';
export { fetchInfiniteQuery, injectStoreToFetchInfiniteQuery } from './fetchInfiniteQuery';
export { fetchQuery, injectStoreToFetchQuery } from './fetchQuery';
export { infiniteDataToData } from './infiniteDataToData';
export { delayedInvalidateQueries, invalidateQueries } from './invalidateQueries';
export { logMutationFn } from './logMutationFn';
export { logQueryFn } from './logQueryFn';
export { refetchInfiniteQuery } from './refetchInfiniteQuery';
export { removeQueries } from './removeQueries';
export { setQueryData } from './setQueryData';
export { useCustomInfiniteQuery } from './useCustomInfiniteQuery';
export { useCustomMutation } from './useCustomMutation';
export { useCustomQuery } from './useCustomQuery';
export { useFetchAllPages } from './useFetchAllPages';
