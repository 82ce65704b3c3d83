import { defaultSortOptions } from '@framework/storefront-api/defaultSortOptions';

export type SortingOption = { id: string; title: string };

/** The sort options of product lists. All lists share this array, so a title changed here changes everywhere. */
export const ProductCollectionSorts: SortingOption[] = defaultSortOptions.map((option) => ({ ...option }));
