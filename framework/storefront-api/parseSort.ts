type Sort<K> = { sortKey?: K; reverse?: boolean };

/** Splits "PRICE DESC" into a sort key and a direction. With an unknown key the storefront chooses the order. */
export function parseSort<K extends string>(sortBy: string | undefined, keys: Record<string, K>): Sort<K> {
  const [key, direction] = sortBy?.split(' ') ?? [];
  const sortKey = Object.values(keys).find((known) => known === key);
  return sortKey ? { sortKey, reverse: direction === 'DESC' } : {};
}
