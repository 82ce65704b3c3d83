import { useComponentStore } from '@framework/app-builder/store/hooks';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { useEffect } from 'react';
import { ProductIndexFetch, ProductIndexOpen } from './productIndexActions';
import { createFetchEffect, fetchNewQueries, isProductIndexSource } from './productIndexEffects';
import { createProductIndexReducer } from './productIndexReducer';
import { createProductIndexState, type Pagination } from './productIndexState';

type Options = {
  dataSource: unknown;
  categoryId?: string;
  firstPage: number;
  /** Further fields of the first query. */
  query: ProductQuery;
  pagination?: Pagination;
};

/** Creates the store of a product list, which is fetched whenever its source, category or query changes. */
export function useProductIndexStore({ categoryId, dataSource, firstPage, pagination, query }: Options) {
  const store = useComponentStore({
    createInitialState: () => createProductIndexState({ ...query, categoryId, page: firstPage }),
    onInit(created) {
      created.registerReducer(createProductIndexReducer(firstPage, pagination));
      created.registerEffect(fetchNewQueries);
    },
  });

  useEffect(() => {
    if (!isProductIndexSource(dataSource)) {
      console.warn('selected source or query not found');
      return;
    }
    const subscription = store.registerEffect(createFetchEffect(dataSource, pagination));
    store.dispatch(ProductIndexFetch.create(store.state.query));
    return () => subscription.unsubscribe();
  }, [dataSource, pagination, store]);

  useEffect(() => {
    if (store.state.query.categoryId !== categoryId) store.dispatch(ProductIndexOpen.create(categoryId));
  }, [categoryId, store]);

  useOnReconnect(() => {
    if (store.state.productIndex.status === 'failure') {
      store.dispatch(ProductIndexFetch.create(store.state.query));
    }
  });

  return store;
}
