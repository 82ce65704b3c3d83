import { sortRows } from '@framework/storefront-api/sortRows';
import type { SortOption } from './CommerceProductIndex';

/** The sort options of a product list, none of them selected. */
export const ProductCollectionSorts: readonly Readonly<SortOption>[] = sortRows.map(({ id, title }) => ({
  id,
  label: title,
  isSelected: false,
}));
