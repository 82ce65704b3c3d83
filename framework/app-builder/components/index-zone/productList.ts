import { type AsyncState, isLoaded } from '@framework/app-builder/store/asyncState';
import type { LegacyProduct, LegacyProductIndex, ProductQuery } from '@framework/shop-records/legacyRecords';

/**
 * How a new page is added: "replace" shows it in place of the previous one, "concatenate" below it. By default, it is
 * also added below, but the list is hidden while the page loads.
 */
export type Pagination = 'replace' | 'concatenate';

/** The products of all visible pages, with the other fields of the page that was fetched last. */
type Payload = Partial<Omit<LegacyProductIndex, 'products'>> & {
  readonly products: readonly LegacyProduct[];
};

export type ProductList = AsyncState<Payload> & {
  /** The query of the list. A new object triggers a fetch, even if its contents are equal. */
  readonly query: ProductQuery;
  /** The query of the page that was fetched last. Undefined after a restart of the list. */
  readonly loadedQuery?: ProductQuery;
};

const HIDDEN_REFINEMENT_IDS = ['cgid', 'c_isProductHide', 'c_null', 'c_Permissions'];

const withoutValue = (refinements: ProductQuery['refinements'] = {}, removed: string) =>
  Object.fromEntries(
    Object.entries(refinements).map(([id, values]) => [id, values.filter((value) => value !== removed)]),
  );

const isVisible = (id: string) => !HIDDEN_REFINEMENT_IDS.includes(id);

/** Removes the refinements that shops use internally from a fetched page. */
export const cleanPage = ({ refinements, selectedRefinements, ...page }: LegacyProductIndex): Payload => ({
  ...page,
  products: [...page.products],
  refinements: refinements?.filter(({ id }) => isVisible(id)),
  selectedRefinements: Object.fromEntries(
    Object.entries(selectedRefinements ?? {}).filter(([id]) => isVisible(id)),
  ),
});

/** A list may have changed between the requests for two pages, so that both contain the same product. */
function removeDuplicates(products: readonly LegacyProduct[]): readonly LegacyProduct[] {
  const ids = new Set<string>();
  return products.filter(({ id }) => !ids.has(String(id)) && ids.add(String(id)));
}

/** A query has at most one cursor: that of the page before or after it. */
const NO_CURSORS = { nextCursor: undefined, prevCursor: undefined };

/** Creates the functions that change a product list. */
export function createListActions(
  update: (change: (list: ProductList) => ProductList) => void,
  pagination?: Pagination,
) {
  const loadingStatus = pagination === 'concatenate' ? 'loading-more' : 'loading';

  /**
   * Restarts the list with a changed query. The new selection is in the payload at once, since `FilterTrigger` and
   * `SortTrigger` compare the next one with it. The cursors are dropped, since they belong to the old list.
   */
  const restart = (change: (query: ProductQuery) => ProductQuery) =>
    update(({ payload, query: { nextCursor, prevCursor, ...old } }) => {
      const query = { ...old, page: 0, ...change(old) };
      const { refinements = {}, sortBy = payload.selectedSortingOption } = query;
      const selected = { selectedRefinements: refinements, selectedSortingOption: sortBy };
      return { payload: { ...payload, ...selected, products: [] }, query, status: loadingStatus };
    });

  /** Moves to an adjacent page, or retries the last page if it failed. */
  const changePage = (
    keepsProducts: boolean,
    getPage: (query: ProductQuery, payload: Payload) => ProductQuery,
  ) =>
    update(({ loadedQuery, payload, query }) => ({
      loadedQuery,
      payload: keepsProducts ? payload : { ...payload, products: [] },
      query: { ...query, ...(query === loadedQuery && getPage(query, payload)) },
      status: loadingStatus,
    }));

  return {
    filter: (refinements: ProductQuery['refinements']) => restart(() => ({ refinements })),
    removeFilter: (value: string) =>
      restart(({ refinements }) => ({ refinements: withoutValue(refinements, value) })),
    sort: (sortBy: string) => restart(() => ({ sortBy })),
    openCategory: (categoryId?: string) => restart(() => ({ categoryId })),
    nextPage: () =>
      changePage(pagination !== 'replace', ({ page = 0 }, { hasNextPage, nextCursor }) =>
        hasNextPage ? { ...NO_CURSORS, nextCursor, page: page + 1 } : NO_CURSORS,
      ),
    previousPage: () =>
      changePage(false, ({ page = 0 }, { hasPrevPage, prevCursor }) =>
        hasPrevPage ? { ...NO_CURSORS, prevCursor, page: page - 1 } : NO_CURSORS,
      ),

    startLoading: () => update((list) => ({ ...list, status: isLoaded(list) ? loadingStatus : 'loading' })),
    addPage: (page: Payload, query: ProductQuery) =>
      update((list) => {
        // The list was restarted at the moment when the page arrived.
        if (list.query !== query) return list;
        const products =
          pagination === 'replace' ? page.products : [...list.payload.products, ...page.products];
        const payload = { ...page, products: removeDuplicates(products) };
        return { loadedQuery: query, payload, query, status: 'success' };
      }),
    fail: (failure: unknown) => update((list) => ({ ...list, failure, status: 'failure' })),
  };
}
