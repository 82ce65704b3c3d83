import { failureText } from '@framework/app-builder/async/failureText';
import { useAnchorRef } from '@framework/app-builder/components/anchors';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { isObject } from '@framework/guards/isObject';
import { type PropsWithChildren, useMemo } from 'react';
import { View } from 'react-native';
import { emptyArray } from '../shared/emptyArray';
import { IterableProvider } from '../shared/iterableContext';
import { offers } from '../shared/offers';
import { useConfiguredId } from '../shared/useConfiguredId';
import { type DataSourceSelection, useDataSource } from '../shared/useDataSource';
import { useFetched } from '../shared/useFetched';

/** Once the category is there, it goes by another name than the zone. */
const TAGS = ['CategoryZoneClassic', 'success'];

function CategoryProvider({ children, data }: PropsWithChildren<{ data: unknown }>) {
  const category = isObject(data) ? data : {};
  return (
    <SelectiveContextProvider tags={TAGS} value={category}>
      <IterableProvider value={Array.isArray(category.categories) ? category.categories : emptyArray}>
        {children}
      </IterableProvider>
    </SelectiveContextProvider>
  );
}

type Props = CommonProps & {
  commerceDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  idParam?: string;
};

/** Fetches a category from one of the page's data sources; repeaters inside draw those below it. */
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
    () => (offers(dataSource, 'fetchCategory') ? () => dataSource.fetchCategory(categoryId) : undefined),
    [categoryId, dataSource],
  );
  const category = useFetched(request);
  const shown = getChildrenWithLoadingState(children, category.status);
  return (
    <View {...view} ref={useAnchorRef(view.nativeID)}>
      {category.status === 'success' ? (
        <CategoryProvider data={category.data}>{shown}</CategoryProvider>
      ) : (
        <SelectiveContextProvider
          tags={['CategoryZone', category.status]}
          value={
            category.status === 'failure'
              ? { message: failureText(category.failure), categoryId }
              : { categoryId }
          }
        >
          {shown}
        </SelectiveContextProvider>
      )}
    </View>
  );
}

export const CategoryZone = bindComponent(BaseCategoryZone, {});
