/** The sort options of product lists: sort keys, some with a direction. */
export const defaultSortOptions = [
  ['BEST_SELLING', 'Best Selling'],
  ['COLLECTION_DEFAULT', 'Default'],
  ['CREATED ASC', 'Date, old to new'],
  ['CREATED DESC', 'Date, new to old'],
  ['ID', 'ID'],
  ['PRICE ASC', 'Price, low to high'],
  ['PRICE DESC', 'Price, high to low'],
  ['RELEVANCE', 'Relevance'],
  ['TITLE ASC', 'Alphabetically, A to Z'],
  ['TITLE DESC', 'Alphabetically, Z to A'],
].map(([id = '', title = '']) => ({ id, title }));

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
