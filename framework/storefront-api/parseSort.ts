type Sort<K> = { sortKey?: K; reverse?: boolean };

/** The date of a product has one name as a sort key in collections, and another one in the whole store. */
const withoutSuffix = (key = '') => key.replace(/^CREATED_AT$/, 'CREATED');

/** Splits "PRICE DESC" into a sort key and a direction. With an unknown key the storefront chooses the order. */
export function parseSort<K extends string>(sortBy: string | undefined, keys: Record<string, K>): Sort<K> {
  const [key, direction] = sortBy?.split(' ') ?? [];
  const sortKey = Object.values(keys).find((known) => withoutSuffix(known) === withoutSuffix(key));
  return sortKey ? { sortKey, reverse: direction === 'DESC' } : {};
}
