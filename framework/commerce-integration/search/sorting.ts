import { ProductCollectionSortKeys, ProductSortKeys } from '@framework/storefront-api/enumerations';

/** "PRICE DESC" becomes the key and whether its order is reversed; an unknown key leaves the storefront's own order. */
const createSortMapper =
  <K extends string>(keys: Readonly<Record<string, K>>) =>
  (sortBy = '') => {
    const [key, direction] = sortBy.split(' ');
    const sortKey = Object.values(keys).find((known) => known === key);
    return sortKey ? { sortKey, reverse: direction === 'DESC' } : {};
  };

export const denormalizeCollectionSortBy = createSortMapper(ProductCollectionSortKeys);
export const denormalizeSearchSortBy = createSortMapper(ProductSortKeys);
