import type { defineQuery } from './defineQuery';
import { type ScreenOptions, useCustomQuery } from './useCustomQuery';

type Defined<T> = Pick<ReturnType<ReturnType<typeof defineQuery<[], T>>>, 'queryKey' | 'screen'>;

/**
 * Reads a query of `defineQuery` for a screen, which is drawn again only for the values that it uses. `enabled: false`
 * holds the query back.
 */
export const useDefinedQuery = <T, S = T | null>(
  { queryKey, screen }: Defined<T>,
  options?: Omit<ScreenOptions<T, S>, 'allowUnauthenticated'>,
) => useCustomQuery<T, S>(queryKey, screen.fetch, { ...screen.options, ...options });
