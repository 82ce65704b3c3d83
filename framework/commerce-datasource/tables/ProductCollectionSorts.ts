import { sortRows } from '@framework/storefront-api/sortRows';

export type SortingOption = { id: string; title: string };

/** The sort choices of product lists. All lists share this one array, so a title changed here changes everywhere. */
export const ProductCollectionSorts: SortingOption[] = sortRows.map((row) => ({ ...row }));
