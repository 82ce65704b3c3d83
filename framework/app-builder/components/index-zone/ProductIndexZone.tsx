import { useRouteQuery } from '@framework/app-builder/app-interface/route';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { NestedStoreProvider, useStoreState } from '@framework/app-builder/store/hooks';
import { useConfiguredId } from '@framework/app-builder/zones/shared/useConfiguredId';
import {
  type Configured,
  type DataSourceSelection,
  dataSourceSelection,
  useDataSource,
} from '@framework/app-builder/zones/shared/useDataSource';
import { oneOf, readText } from '@framework/guards/readers';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { ProductIndexProvider } from './ProductIndexProvider';
import type { Pagination, ProductIndexState } from './productIndexState';
import { useProductIndexStore } from './useProductIndexStore';

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  /** The route parameter with the id of the category to show. */
  idParam?: string;
  limit?: number;
  pagination?: Pagination;
};

/** Returns the configured keyword, or that of the route if the zone is set up to use it. */
function useKeyword({ shouldUseRoute, value }: Configured<unknown> = {}): string | undefined {
  const { keyword } = useRouteQuery();
  return readText(shouldUseRoute === true ? (keyword ?? value) : value);
}

const getIndex = ({ productIndex }: ProductIndexState) => productIndex;

/** Shows the products of a category or search from one of the page's data sources. */
function BaseProductIndexZone({
  children,
  commerceDataSource,
  dataSources,
  idParam = 'categoryId',
  limit,
  pagination,
  ...view
}: Props) {
  const { dataSource, id, query, type } = useDataSource(commerceDataSource, dataSources);
  const categoryId = useConfiguredId(id, idParam);
  const keyword = useKeyword(query);
  const store = useProductIndexStore({
    categoryId,
    dataSource,
    firstPage: type === 'salesforce' ? 1 : 0,
    pagination,
    query: { keyword, limit },
  });
  return (
    <AnchorView {...view}>
      <NestedStoreProvider store={store} tag="ProductIndex.">
        <ProductIndexProvider
          categoryId={categoryId}
          dataSource={dataSource}
          productIndex={useStoreState(store, getIndex)}
        >
          {children}
        </ProductIndexProvider>
      </NestedStoreProvider>
    </AnchorView>
  );
}

export const ProductIndexZone = bindComponent(BaseProductIndexZone, {
  limit: 'number',
  idParam: 'text',
  commerceDataSource: dataSourceSelection,
  pagination: oneOf('concatenate replace'),
});
