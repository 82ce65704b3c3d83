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

/**
 * Turns to another page, from the visible one. If the page that was asked for last is not there, it has failed, and is
 * asked for once more. The query becomes a new record, and so is fetched, even if there is no such page.
 */
const turnTo =
  (
    getPage: (query: ProductQuery, payload: ProductIndexPayload) => ProductQuery,
  ): Updater<ProductIndexState> =>
  ({ productIndex, query, shown }) => ({
    productIndex,
    query: { ...query, ...(query === shown && getPage(query, productIndex.payload)) },
    shown,
  });

const withoutValue = (refinements: ProductQuery['refinements'] = {}, removed: string) =>
  Object.fromEntries(
    Object.entries(refinements).map(([id, values]) => [id, values.filter((value) => value !== removed)]),
  );

const toNextPage = turnTo(({ page = 0 }, { hasNextPage, nextCursor }) =>
  hasNextPage ? { nextCursor, page: page + 1 } : { nextCursor: undefined },
);
const toPreviousPage = turnTo(({ page = 0 }, { hasPrevPage, prevCursor }) =>
  hasPrevPage ? { prevCursor, page: page - 1 } : { prevCursor: undefined },
);

export function createProductIndexReducer(firstPage: number, pagination?: Pagination) {
  /**
   * Begins a list again with a changed query, whose choices are published at once: triggers compare the next press with
   * them. The cursors are dropped, since they belong to the old list.
   */
  const beginAnew =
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
      shown: state.query,
    })),
    on(matches(ProductIndexFilter), ({ payload: { refinements } }) => beginAnew(() => ({ refinements }))),
    on(matches(ProductIndexRemoveFilter), ({ payload: { filterId } }) =>
      beginAnew(({ refinements }) => ({ refinements: withoutValue(refinements, filterId) })),
    ),
    on(matches(ProductIndexSort), ({ payload }) => beginAnew(() => ({ sortBy: payload.sortBy.id }))),
    on(matches(ProductIndexSearch), ({ payload: { keyword } }) => beginAnew(() => ({ keyword }))),
    on(matches(ProductIndexOpen), ({ payload: { categoryId } }) => beginAnew(() => ({ categoryId }))),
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
