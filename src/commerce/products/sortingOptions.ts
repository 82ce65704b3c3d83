import type { SortingOption } from '@framework/shop-records/legacyRecords';
import { defaultSortOptions } from '@framework/storefront-api/sorting';

const titles: Readonly<Record<string, string>> = {
  COLLECTION_DEFAULT: 'Featured',
  'TITLE ASC': 'A-Z',
  'TITLE DESC': 'Z-A',
};

/** All sort orders of the shop. The titles are only for published pages: the app displays its own (`pip.sorting`). */
export const allSortingOptions: SortingOption[] = defaultSortOptions.map(({ id, title }) => ({
  id,
  title: titles[id] ?? title,
}));

/** The order of a collection until the shopper selects another. */
export const DEFAULT_SORT = 'COLLECTION_DEFAULT';

/** The sort orders of a collection, in the order of the menu. */
export const collectionSortingOptions: readonly SortingOption[] = [
  DEFAULT_SORT,
  'PRICE ASC',
  'PRICE DESC',
  'TITLE ASC',
  'TITLE DESC',
].flatMap((id) => allSortingOptions.find((option) => option.id === id) ?? []);
