import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { dataSourceSelection } from '@framework/app-builder/zones/shared/useDataSource';
import { isObject } from '@framework/guards/isObject';
import { type PropsWithChildren, useMemo } from 'react';
import { hasOperation } from '../shared/hasOperation';
import { useConfiguredId } from '../shared/useConfiguredId';
import { type DataSourceSelection, useDataSource } from '../shared/useDataSource';
import { useFetched } from '../shared/useFetched';
import { ZoneContent } from '../shared/ZoneContent';

/** The tags by which expressions find the category once it has loaded. Until then, the first tag is "CategoryZone". */
const TAGS = ['CategoryZoneClassic', 'success'];

function CategoryProvider({ children, data }: PropsWithChildren<{ data: unknown }>) {
  const category = isObject(data) ? data : {};
  return (
    <ZoneContent
      items={Array.isArray(category.categories) ? category.categories : undefined}
      status="success"
      tags={TAGS}
      value={category}
    >
      {children}
    </ZoneContent>
  );
}

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  idParam?: string;
};

/** Shows a category from one of the page's data sources. Repeaters inside render its subcategories. */
function BaseCategoryZone({
  children,
  commerceDataSource,
  dataSources,
  idParam = 'categoryId',
  ...view
}: Props) {
  const { dataSource, id } = useDataSource(commerceDataSource, dataSources);
  const categoryId = useConfiguredId(id, idParam);
  const request = useMemo(
    () =>
      hasOperation(dataSource, 'fetchCategory') ? () => dataSource.fetchCategory(categoryId) : undefined,
    [categoryId, dataSource],
  );
  const category = useFetched(request);
  return (
    <AnchorView {...view}>
      {category.status === 'success' ? (
        <CategoryProvider data={category.data}>{children}</CategoryProvider>
      ) : (
        <ZoneContent
          status={category.status}
          tags={['CategoryZone', category.status]}
          value={
            category.status === 'failure'
              ? { message: getFailureMessage(category.failure), categoryId }
              : { categoryId }
          }
        >
          {children}
        </ZoneContent>
      )}
    </AnchorView>
  );
}

export const CategoryZone = bindComponent(BaseCategoryZone, {
  idParam: 'text',
  commerceDataSource: dataSourceSelection,
});
