import type { defineQuery } from './defineQuery';
import { type ScreenOptions, useCustomQuery } from './useCustomQuery';

type Defined<T> = Pick<ReturnType<ReturnType<typeof defineQuery<[], T>>>, 'queryKey' | 'screen'>;

/** A defined query for a screen, which is drawn anew for what it reads of the result; `enabled` may hold it back. */
export const useDefinedQuery = <T, S = T | null>(
  { queryKey, screen }: Defined<T>,
  options?: Omit<ScreenOptions<T, S>, 'allowUnauthenticated'>,
) => useCustomQuery<T, S>(queryKey, screen.fetch, { ...screen.options, ...options });
