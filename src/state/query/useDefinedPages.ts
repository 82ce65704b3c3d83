import type { definePagedQuery } from './definePagedQuery';
import { type PagedScreenOptions, useCustomInfiniteQuery } from './useCustomInfiniteQuery';

type Defined<T, P> = Pick<ReturnType<ReturnType<typeof definePagedQuery<[], T, P>>>, 'queryKey' | 'screen'>;

/** Reads a list of `definePagedQuery` for a screen; see `useDefinedQuery`. */
export const useDefinedPages = <T, P>(
  { queryKey, screen }: Defined<T, P>,
  options?: Omit<PagedScreenOptions<T, P | undefined>, 'allowUnauthenticated' | 'pageSizeKey'>,
) =>
  useCustomInfiniteQuery<T, P | undefined>(queryKey, screen.fetchPage, screen.getNext, undefined, {
    ...screen.options,
    ...options,
  });
