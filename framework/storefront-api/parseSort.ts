type Sort<K> = { sortKey?: K; reverse?: boolean };

/** A key that is none of those offered leaves the order to the storefront. */
export function parseSort<K extends string>(sortBy: string | undefined, keys: Record<string, K>): Sort<K> {
  const [key, direction] = sortBy?.split(' ') ?? [];
  const sortKey = Object.values(keys).find((known) => known === key);
  return sortKey ? { sortKey, reverse: direction === 'DESC' } : {};
}
