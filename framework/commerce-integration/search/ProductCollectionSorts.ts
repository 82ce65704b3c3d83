import { defaultSortOptions } from '@framework/storefront-api/defaultSortOptions';
import type { SortOption } from './CommerceProductIndex';

/** The sort options of a product list, none of them selected. */
export const ProductCollectionSorts: readonly Readonly<SortOption>[] = defaultSortOptions.map(
  ({ id, title }) => ({
    id,
    label: title,
    isSelected: false,
  }),
);
