import { matches } from '@framework/app-builder/store/actions';
import type { StoreEffect } from '@framework/app-builder/store/effects';
import { hasOperation } from '@framework/app-builder/zones/shared/hasOperation';
import type { LegacyProductIndex } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { distinctUntilChanged, map, skip } from 'rxjs';
import { hideRefinements } from '../listing/hideRefinements';
import { ProductIndexFetch } from './productIndexActions';
import {
  type Pagination,
  type ProductIndexState,
  productIndexAdaptor,
  productListReducers,
} from './productIndexState';

type ProductIndexSource = { fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex> };

export const isProductIndexSource = (value: unknown): value is ProductIndexSource =>
  hasOperation(value, 'fetchProductIndex');

/** Refinements that shops use internally. They are removed from fetched product lists. */
const HIDDEN_REFINEMENT_IDS = ['cgid', 'c_isProductHide', 'c_null', 'c_Permissions'];

/** Fetches the list whenever its query changes. */
export const fetchNewQueries: StoreEffect<ProductIndexState> = (_action$, state$) =>
  state$.pipe(
    map(({ query }) => query),
    distinctUntilChanged(),
    skip(1),
    map((query) => ProductIndexFetch.create(query)),
  );

export const createFetchEffect = (source: ProductIndexSource, pagination?: Pagination) =>
  productIndexAdaptor.createEffect({
    when: matches(ProductIndexFetch),
    do: (query: ProductQuery) => source.fetchProductIndex(query),
    loadingMore: pagination === 'concatenate',
    mapOnSuccess: (productIndex: LegacyProductIndex) => (current) => ({
      ...productIndex,
      ...hideRefinements(
        {
          refinements: productIndex.refinements,
          selectedRefinements: productIndex.selectedRefinements ?? {},
        },
        { refinementBlacklist: HIDDEN_REFINEMENT_IDS },
      ),
      products:
        pagination === 'replace'
          ? productListReducers.setAll(productIndex.products)()
          : productListReducers.addMany(productIndex.products)(current.products),
    }),
  });
