import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { getFailureMessage } from '@framework/app-builder/store/asyncState';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { hasOperation } from '@offered/framework/app-builder/hasOperation';
import { useEffect, useMemo } from 'react';
import { useConfiguredId } from './useConfiguredId';
import {
  type DataSourceSelection,
  type DataSources,
  dataSourceSelection,
  readDataSources,
  useDataSource,
} from './useDataSource';

type Props = CommonProps & {
  productGroupDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  groupBy?: string;
  limit?: number;
  idParam?: string;
};

/** Shows the products of a category in groups, such as by brand. */
function BaseProductGroupsZone({
  children,
  dataSources,
  groupBy,
  idParam = 'categoryId',
  limit,
  productGroupDataSource,
  ...view
}: Props) {
  const { dataSource, id } = useDataSource(productGroupDataSource, dataSources);
  const categoryId = useConfiguredId(id, idParam);
  const isDefined = Boolean(groupBy && categoryId);
  useEffect(() => {
    if (!isDefined) console.warn('Attempted to query BaseProductGroupsZone without a groupId or categoryId');
  }, [isDefined]);

  const request = useMemo(
    () =>
      isDefined && hasOperation(dataSource, 'fetchProductGroups')
        ? () => dataSource.fetchProductGroups({ groupBy, categoryId, limit })
        : undefined,
    [categoryId, dataSource, groupBy, isDefined, limit],
  );
  const fetched = useFetched(request);
  const response = fetched.status === 'success' && isObject(fetched.data) ? fetched.data : {};
  // Sources return the groups as a list, or as a record by name.
  const groups = Object.values(response.groups ?? {}).filter(isObject);
  const getValue = () => {
    if (fetched.status === 'success') return { ...response, loading: false };
    return fetched.status === 'failure'
      ? { message: getFailureMessage(fetched.failure), categoryId }
      : { categoryId, loading: true };
  };
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={groups.map((group) => ({ ...group, __type: 'product-group' }))}
        status={fetched.status}
        tags={['ProductGroupsZone', fetched.status]}
        value={getValue()}
      >
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const ProductGroupsZone = bindComponent(BaseProductGroupsZone, {
  limit: 'number',
  dataSources: readDataSources,
  groupBy: 'text',
  idParam: 'text',
  productGroupDataSource: dataSourceSelection,
});
