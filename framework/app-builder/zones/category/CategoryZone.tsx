import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import { hasOperation } from '../shared/hasOperation';
import { type DataSourceSelection, dataSourceSelection, useDataSource } from '../shared/useDataSource';
import { useFetched } from '../shared/useFetched';
import { ZoneContent } from '../shared/ZoneContent';

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
};

/** Shows a category from one of the page's data sources. Repeaters inside render its subcategories. */
function BaseCategoryZone({ children, commerceDataSource, ...view }: Props) {
  const dataSource = useDataSource(commerceDataSource);
  const categoryId = commerceDataSource?.id?.value;
  const request = useMemo(
    () =>
      hasOperation(dataSource, 'fetchCategory') ? () => dataSource.fetchCategory(categoryId) : undefined,
    [categoryId, dataSource],
  );
  const fetched = useFetched(request);
  const category = fetched.status === 'success' && isObject(fetched.data) ? fetched.data : {};
  const getValue = () => {
    if (fetched.status === 'success') return category;
    return fetched.status === 'failure'
      ? { message: getFailureMessage(fetched.failure), categoryId }
      : { categoryId };
  };
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={Array.isArray(category.categories) ? category.categories : undefined}
        status={fetched.status}
        tags={[fetched.status === 'success' ? 'CategoryZoneClassic' : 'CategoryZone', fetched.status]}
        value={getValue()}
      >
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const CategoryZone = bindComponent(BaseCategoryZone, {
  commerceDataSource: dataSourceSelection,
});
