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

type Change = (query: ProductQuery, payload: ProductIndexPayload) => Partial<ProductQuery>;

/** The query becomes a new record, and so is fetched, even if nothing in it changes. */
const changeQuery =
  (change: Change): Updater<ProductIndexState> =>
  ({ productIndex, query }) => ({
    productIndex,
    query: { ...query, ...change(query, productIndex.payload) },
  });

const clearList: Updater<ProductIndexState> = ({ productIndex: { payload }, query }) => ({
  query,
  productIndex: createLoadingMoreState({ ...payload, products: EMPTY_ENTITY_STATE }),
});

const beginAnew =
  (change: Change): Updater<ProductIndexState> =>
  (state) =>
    clearList(changeQuery(change)(state));

const nextCursorOf = ({ hasNextPage, nextCursor }: ProductIndexPayload) =>
  hasNextPage ? nextCursor : undefined;
const prevCursorOf = ({ hasPrevPage, prevCursor }: ProductIndexPayload) =>
  hasPrevPage ? prevCursor : undefined;

const withoutValue = (refinements: ProductQuery['refinements'] = {}, removed: string) =>
  Object.fromEntries(
    Object.entries(refinements).map(([id, values]) => [id, values.filter((value) => value !== removed)]),
  );

const toNextPage = changeQuery(({ page = 0 }, payload) => ({
  nextCursor: nextCursorOf(payload),
  page: payload.hasNextPage ? page + 1 : page,
}));
const toPreviousPage = changeQuery(({ page = 0 }, payload) => ({
  prevCursor: prevCursorOf(payload),
  page: payload.hasPrevPage ? page - 1 : page,
}));

export const createProductIndexReducer = (pagination?: Pagination) =>
  combineActionReducers<ProductIndexState>(
    productIndexAdaptor.combinedReducer,
    on(matches(ProductIndexFilter), ({ payload: { refinements } }) =>
      beginAnew((_, payload) => ({
        refinements,
        nextCursor: nextCursorOf(payload),
        prevCursor: prevCursorOf(payload),
      })),
    ),
    on(matches(ProductIndexRemoveFilter), ({ payload: { filterId } }) =>
      beginAnew(({ refinements }) => ({ refinements: withoutValue(refinements, filterId) })),
    ),
    on(matches(ProductIndexSort), ({ payload }) => beginAnew(() => ({ sortBy: payload.sortBy.id }))),
    on(matches(ProductIndexSearch), ({ payload: { keyword } }) => beginAnew(() => ({ keyword }))),
    on(matches(ProductIndexOpen), ({ payload: { categoryId, page } }) =>
      beginAnew(() => ({ categoryId, page, nextCursor: undefined, prevCursor: undefined })),
    ),
    on(matches(ProductIndexNextPageStart), () => ({ productIndex, query }) => ({
      query,
      productIndex: createLoadingMoreState(productIndex.payload),
    })),
    on(matches(ProductIndexNextPage), () => (state) => {
      const next = toNextPage(state);
      return pagination === 'replace' ? clearList(next) : next;
    }),
    on(matches(ProductIndexPreviousPage), () => (state) => clearList(toPreviousPage(state))),
  );
