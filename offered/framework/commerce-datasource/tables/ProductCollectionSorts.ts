import type { SortingOption } from '@framework/shop-records/legacyRecords';
import { defaultSortOptions } from '@framework/storefront-api/sorting';

/** The sort options of product lists. All lists share this array, so a title changed here changes everywhere. */
export const ProductCollectionSorts: SortingOption[] = defaultSortOptions.map((option) => ({ ...option }));
