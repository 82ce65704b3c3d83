import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { getFailureMessage } from '@framework/app-builder/store/asyncState';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { hasOperation } from '@offered/framework/app-builder/hasOperation';
import { useMemo } from 'react';
import {
  type DataSourceSelection,
  type DataSources,
  dataSourceSelection,
  readDataSources,
  useDataSource,
} from './useDataSource';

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
  const list = (lists.status === 'success' && findList(lists.data, listType)) || {};
  const getValue = () => {
    if (lists.status === 'success') return list;
    return lists.status === 'failure' ? { message: getFailureMessage(lists.failure) } : { loading: true };
  };
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={Array.isArray(list.items) ? list.items : undefined}
        status={lists.status}
        tags={['ProductListZone', lists.status]}
        value={getValue()}
      >
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const ProductListZone = bindComponent(BaseProductListZone, {
  dataSources: readDataSources,
  listType: 'text',
  commerceDataSource: dataSourceSelection,
});
