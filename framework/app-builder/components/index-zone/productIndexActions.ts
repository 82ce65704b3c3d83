import { createActionCreator } from '@framework/app-builder/store/actions';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/* The actions of the triggers inside a product index zone. */

const defineAction = <A extends readonly unknown[], P>(name: string, callback: (...args: A) => P) =>
  createActionCreator({ actionKey: `ProductIndex.${name}`, callback });

export const ProductIndexFetch = defineAction('fetch', (query: ProductQuery): [ProductQuery] => [query]);
export const ProductIndexFilter = defineAction('filter', (refinements?: ProductQuery['refinements']) => ({
  refinements,
}));
/** Removes a value from all refinements in which it is selected. */
export const ProductIndexRemoveFilter = defineAction('removeFilter', (filterId: string) => ({ filterId }));
export const ProductIndexSort = defineAction('sort', (sortBy: Pick<SortingOption, 'id'>) => ({ sortBy }));
export const ProductIndexSearch = defineAction('search', (keyword: string) => ({ keyword }));
/** Replaces the current category. */
export const ProductIndexOpen = defineAction('open', (categoryId?: string) => ({ categoryId }));
/** Only sets the state to loading. `ProductIndexNextPage` requests the page. */
export const ProductIndexNextPageStart = defineAction('nextPageStart', () => undefined);
export const ProductIndexNextPage = defineAction('nextPage', () => undefined);
export const ProductIndexPreviousPage = defineAction('previousPage', () => undefined);
