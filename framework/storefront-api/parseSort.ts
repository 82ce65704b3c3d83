type Sort<K> = { sortKey?: K; reverse?: boolean };

/** Renames the one sort key that has another name in the whole store than in collections. */
const toCollectionKey = (key = '') => key.replace(/^CREATED_AT$/, 'CREATED');

/** Splits "PRICE DESC" into a sort key and a direction. With an unknown key, the storefront uses its default order. */
export function parseSort<K extends string>(sortBy: string | undefined, keys: Record<string, K>): Sort<K> {
  const [key, direction] = sortBy?.split(' ') ?? [];
  const sortKey = Object.values(keys).find(
    (candidate) => toCollectionKey(candidate) === toCollectionKey(key),
  );
  return sortKey ? { sortKey, reverse: direction === 'DESC' } : {};
}
