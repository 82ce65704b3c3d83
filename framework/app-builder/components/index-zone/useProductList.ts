import type { DataSource } from '@framework/app-builder/zones/shared/useDataSource';
import { settle } from '@framework/app-builder/zones/shared/useFetched';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { createContext, useEffect, useMemo, useState } from 'react';
import { cleanPage, createListActions, type Pagination, type ProductList } from './productList';

type Options = {
  dataSource?: DataSource;
  categoryId?: string;
  /** Further fields of the first query. */
  query: ProductQuery;
  pagination?: Pagination;
};

type ListActions = ReturnType<typeof createListActions>;

/** The functions with which triggers change the product list around them. */
export const ProductListContext = createContext<ListActions | undefined>(undefined);

/** Fetches a product list, and again whenever its source, category or query changes. */
export function useProductList({ categoryId, dataSource, pagination, query }: Options) {
  const [list, update] = useState<ProductList>(() => ({
    payload: { products: [] },
    query: { ...query, categoryId, page: 0 },
    status: 'idle',
  }));
  const actions = useMemo(() => createListActions(update, pagination), [pagination]);
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt fetches again.
  useEffect(() => {
    if (!dataSource) {
      console.warn('selected source or query not found');
      return;
    }
    actions.startLoading();
    return settle(
      async () => cleanPage(await dataSource.fetchProductIndex(list.query)),
      (page) => actions.addPage(page, list.query),
      actions.fail,
    );
  }, [actions, attempt, dataSource, list.query]);

  const isOtherCategory = list.query.categoryId !== categoryId;
  useEffect(() => {
    if (isOtherCategory) actions.openCategory(categoryId);
  }, [actions, categoryId, isOtherCategory]);

  useOnReconnect(() => {
    if (list.status === 'failure') setAttempt(attempt + 1);
  });
  return { actions, list };
}
