import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import {
  type DataSourceSelection,
  dataSourceSelection,
  useDataSource,
} from '@framework/app-builder/zones/shared/useDataSource';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { oneOf } from '@framework/guards/readers';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import type { Pagination, ProductList } from './productList';
import { ProductListContext, useProductList } from './useProductList';

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
  limit?: number;
  pagination?: Pagination;
};

/** Returns the value that expressions inside the zone can read. */
function getPublishedValue({ failure, payload, status }: ProductList, categoryId?: string): unknown {
  if (status === 'failure') return failure;
  if (status === 'loading') return { categoryId, loading: true, firstLoad: true };
  const isLoadingMore = status === 'loading-more';
  return { ...payload, loading: isLoadingMore, ...(isLoadingMore && { firstLoad: false }) };
}

/** Shows the products of a category or search from one of the page's data sources. */
function BaseProductIndexZone({ children, commerceDataSource, limit, pagination, ...view }: Props) {
  const dataSource = useDataSource(commerceDataSource);
  const categoryId = commerceDataSource?.id?.value;
  const { actions, list } = useProductList({
    categoryId,
    dataSource,
    pagination,
    query: { keyword: commerceDataSource?.query?.value, limit },
  });
  return (
    <AnchorView {...view}>
      <ProductListContext value={actions}>
        <ZoneContent
          items={list.payload.products.map((product) => ({ ...product, __type: 'product' }))}
          status={list.status}
          tags={['ProductIndexZone', list.status === 'loading-more' ? 'success' : list.status]}
          value={getPublishedValue(list, categoryId)}
        >
          {children}
        </ZoneContent>
      </ProductListContext>
    </AnchorView>
  );
}

export const ProductIndexZone = bindComponent(BaseProductIndexZone, {
  limit: 'number',
  commerceDataSource: dataSourceSelection,
  pagination: oneOf('concatenate replace'),
});
