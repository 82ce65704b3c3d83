import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { hasOperation } from '@framework/app-builder/zones/shared/hasOperation';
import {
  type DataSourceSelection,
  dataSourceSelection,
  useDataSource,
} from '@framework/app-builder/zones/shared/useDataSource';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { type PropsWithChildren, useMemo } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

const TAGS = ['ProductListZone', 'success'];
const NO_LIST: Readonly<Record<string, unknown>> = {};

const ProductListProvider = ({ children, data = NO_LIST }: PropsWithChildren<{ data?: typeof NO_LIST }>) => (
  <ZoneContent
    items={Array.isArray(data.items) ? data.items : undefined}
    status="success"
    tags={TAGS}
    value={data}
  >
    {children}
  </ZoneContent>
);

const findList = (lists: unknown, listType: string) =>
  Array.isArray(lists) ? lists.filter(isObject).find(({ type }) => type === listType) : undefined;

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  listType?: string;
};

/** Shows one of the customer's product lists, such as the wish list. */
function BaseProductListZone({
  children,
  commerceDataSource,
  dataSources,
  listType = 'wish_list',
  ...view
}: Props) {
  const { dataSource } = useDataSource(commerceDataSource, dataSources);
  const request = useMemo(
    () => (hasOperation(dataSource, 'fetchProductLists') ? () => dataSource.fetchProductLists() : undefined),
    [dataSource],
  );
  const lists = useFetched(request);
  return (
    <AnchorView {...view}>
      {lists.status === 'success' ? (
        <ProductListProvider data={findList(lists.data, listType)}>{children}</ProductListProvider>
      ) : (
        <ZoneContent
          status={lists.status}
          tags={['ProductListZone', lists.status]}
          value={
            lists.status === 'failure' ? { message: getFailureMessage(lists.failure) } : { loading: true }
          }
        >
          {children}
        </ZoneContent>
      )}
    </AnchorView>
  );
}

export const ProductListZone = bindComponent(BaseProductListZone, {
  listType: 'text',
  commerceDataSource: dataSourceSelection,
});
