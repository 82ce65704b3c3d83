import { hashKey, type Query } from '@tanstack/react-query';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { getQueryData, queryClient } from '@/core/query/queryClient';

/** Whether products can be bought, by handle or id. Tiles need only this for their other colours. */

export const getAvailabilityKey = (name: string) => ['shopify', 'availability', name];

/** The key of the list of those that can be bought, out of some colours. */
export const getAvailableSubsetKey = (...names: string[]) => ['shopify', 'available', ...names];

// `find` would compare the key with those of all queries, for each colour of each product.
const findQuery = (name: string): Query | undefined =>
  queryClient.getQueryCache().get(hashKey(getAvailabilityKey(name)));

/** Whether an answer is missing or stale. A stale one is used until the new one is there. */
export const isAvailabilityStale = (name: string): boolean =>
  findQuery(name)?.isStaleByTime(ONE_HOUR_IN_MS) ?? true;

const isUnknown = (name: string): boolean => getQueryData(getAvailabilityKey(name)) === undefined;

export const findAvailable = (names: readonly string[]): string[] | undefined =>
  names.some(isUnknown) ? undefined : names.filter((name) => getQueryData(getAvailabilityKey(name)));

/** Updates whether a product can be bought, if that is cached, and the lists of colours that it belongs to. */
export function updateAvailabilityCache(name: string, isAvailable: boolean): void {
  const query = findQuery(name);
  if (query?.state.data !== !isAvailable) return;
  query.setState({ data: isAvailable });
  const [source, kind] = getAvailableSubsetKey();
  // `findAll` would compare the key with those of all queries.
  for (const list of queryClient.getQueryCache().getAll()) {
    const [itsSource, itsKind, ...names] = list.queryKey;
    if (itsSource !== source || itsKind !== kind || !names.includes(name)) continue;
    list.setState({ data: findAvailable(names.map(String)) });
  }
}
