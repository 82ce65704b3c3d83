import type { SortOption } from '@framework/shop-records/CommerceProductIndex';
import { defaultSortOptions } from '@framework/storefront-api/sorting';

/** The sort options of a product list, none of them selected. */
export const ProductCollectionSorts: readonly Readonly<SortOption>[] = defaultSortOptions.map(
  ({ id, title }) => ({
    id,
    label: title,
    isSelected: false,
  }),
);
