import { createLoadingMoreState } from '@framework/app-builder/async/asyncState';
import { matches } from '@framework/app-builder/store/actions';
import { EMPTY_ENTITY_STATE } from '@framework/app-builder/store/entities';
import { combineActionReducers, on, type Updater } from '@framework/app-builder/store/reducers';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import {
  ProductIndexFilter,
  ProductIndexNextPage,
  ProductIndexNextPageStart,
  ProductIndexOpen,
  ProductIndexPreviousPage,
  ProductIndexRemoveFilter,
  ProductIndexSearch,
  ProductIndexSort,
} from './productIndexActions';
import {
  type Pagination,
  type ProductIndexPayload,
  type ProductIndexState,
  productIndexAdaptor,
} from './productIndexState';

const clearList: Updater<ProductIndexState> = ({ productIndex: { payload }, ...state }) => ({
  ...state,
  productIndex: createLoadingMoreState({ ...payload, products: EMPTY_ENTITY_STATE }),
});

/** Moves to an adjacent page, or retries the last page if it failed. The new query object always triggers a fetch. */
const changePage =
  (
    getPage: (query: ProductQuery, payload: ProductIndexPayload) => ProductQuery,
  ): Updater<ProductIndexState> =>
  ({ productIndex, query, loadedQuery }) => ({
    productIndex,
    query: { ...query, ...(query === loadedQuery && getPage(query, productIndex.payload)) },
    loadedQuery,
  });

const withoutValue = (refinements: ProductQuery['refinements'] = {}, removed: string) =>
  Object.fromEntries(
    Object.entries(refinements).map(([id, values]) => [id, values.filter((value) => value !== removed)]),
  );

const toNextPage = changePage(({ page = 0 }, { hasNextPage, nextCursor }) =>
  hasNextPage ? { nextCursor, page: page + 1 } : { nextCursor: undefined },
);
const toPreviousPage = changePage(({ page = 0 }, { hasPrevPage, prevCursor }) =>
  hasPrevPage ? { prevCursor, page: page - 1 } : { prevCursor: undefined },
);

export function createProductIndexReducer(firstPage: number, pagination?: Pagination) {
  /**
   * Restarts the list with a changed query. The new selection is in the state at once, since `FilterTrigger` and
   * `SortTrigger` compare the next one with it. The cursors are dropped, since they belong to the old list.
   */
  const restart =
    (change: (query: ProductQuery) => ProductQuery): Updater<ProductIndexState> =>
    ({ productIndex: { payload, status }, query: { nextCursor, prevCursor, ...old } }) => {
      const query = { ...old, page: firstPage, ...change(old) };
      const { refinements = {}, sortBy = payload.selectedSortingOption } = query;
      const selected = { selectedRefinements: refinements, selectedSortingOption: sortBy };
      return clearList({ productIndex: { payload: { ...payload, ...selected }, status }, query });
    };

  return combineActionReducers<ProductIndexState>(
    productIndexAdaptor.combinedReducer,
    on(matches(productIndexAdaptor.actionCreators.succeed), () => (state) => ({
      ...state,
      loadedQuery: state.query,
    })),
    on(matches(ProductIndexFilter), ({ payload: { refinements } }) => restart(() => ({ refinements }))),
    on(matches(ProductIndexRemoveFilter), ({ payload: { filterId } }) =>
      restart(({ refinements }) => ({ refinements: withoutValue(refinements, filterId) })),
    ),
    on(matches(ProductIndexSort), ({ payload }) => restart(() => ({ sortBy: payload.sortBy.id }))),
    on(matches(ProductIndexSearch), ({ payload: { keyword } }) => restart(() => ({ keyword }))),
    on(matches(ProductIndexOpen), ({ payload: { categoryId } }) => restart(() => ({ categoryId }))),
    on(matches(ProductIndexNextPageStart), () => (state) => ({
      ...state,
      productIndex: createLoadingMoreState(state.productIndex.payload),
    })),
    on(matches(ProductIndexNextPage), () => (state) => {
      const next = toNextPage(state);
      return pagination === 'replace' ? clearList(next) : next;
    }),
    on(matches(ProductIndexPreviousPage), () => (state) => clearList(toPreviousPage(state))),
  );
}
