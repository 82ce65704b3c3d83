import { sortRows } from '@framework/storefront-api/sortRows';

export type SortingOption = { id: string; title: string };

/** Every product index carries this very list, so a title changed here shows everywhere. */
export const ProductCollectionSorts: SortingOption[] = sortRows.map((row) => ({ ...row }));
