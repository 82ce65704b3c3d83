import { createActionCreator } from '@framework/app-builder/store/actions';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/* The actions of the triggers inside a product index zone. */

const createCreator = <A extends readonly unknown[], P>(name: string, callback: (...args: A) => P) =>
  createActionCreator({ actionKey: `ProductIndex.${name}`, callback });

export const ProductIndexFetch = createCreator('fetch', (query: ProductQuery): [ProductQuery] => [query]);
export const ProductIndexFilter = createCreator('filter', (refinements?: ProductQuery['refinements']) => ({
  refinements,
}));
/** Removes a value from all refinements in which it is selected. */
export const ProductIndexRemoveFilter = createCreator('removeFilter', (filterId: string) => ({ filterId }));
export const ProductIndexSort = createCreator('sort', (sortBy: Pick<SortingOption, 'id'>) => ({ sortBy }));
export const ProductIndexSearch = createCreator('search', (keyword: string) => ({ keyword }));
/** Replaces the current category. */
export const ProductIndexOpen = createCreator('open', (categoryId?: string) => ({ categoryId }));
export const ProductIndexNextPageStart = createCreator('nextPageStart', () => undefined);
export const ProductIndexNextPage = createCreator('nextPage', () => undefined);
export const ProductIndexPreviousPage = createCreator('previousPage', () => undefined);
