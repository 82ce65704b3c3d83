type Sort<K> = { sortKey?: K; reverse?: boolean };

/** The sort key for a product's date has a longer name in the whole store than in collections. */
const withoutSuffix = (key = '') => key.replace(/^CREATED_AT$/, 'CREATED');

/** Splits "PRICE DESC" into a sort key and a direction. With an unknown key, the storefront uses its default order. */
export function parseSort<K extends string>(sortBy: string | undefined, keys: Record<string, K>): Sort<K> {
  const [key, direction] = sortBy?.split(' ') ?? [];
  const sortKey = Object.values(keys).find((candidate) => withoutSuffix(candidate) === withoutSuffix(key));
  return sortKey ? { sortKey, reverse: direction === 'DESC' } : {};
}
