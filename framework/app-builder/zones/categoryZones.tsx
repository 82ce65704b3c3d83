import { isObject } from '@framework/guards/isObject';
import { STATIC_CATEGORY_ID } from '@framework/shop-records/CommerceProduct';
import { useMemo } from 'react';
import { AnchorView } from '../components/AnchorView';
import type { CommonProps } from '../components/commonProps';
import { bindComponent } from '../dql/binding/bindComponent';
import type { CategoryQuery } from '../integrations/product/createProductInstance';
import { getFailureMessage } from '../store/asyncState';
import { useInstance } from '../store/pageStore';
import { findRecord } from '../store/records';
import { type DataSourceSelection, dataSourceSelection, useDataSource } from './shared/useDataSource';
import { useFetched } from './shared/useFetched';
import { useLoadedEntry } from './shared/useLoadedEntry';
import { ZoneContent } from './shared/ZoneContent';

/** Shows a category from one of the page's data sources. Repeaters inside render its subcategories. */
function BaseCategoryZone({
  children,
  commerceDataSource,
  ...view
}: CommonProps & { commerceDataSource?: DataSourceSelection }) {
  const dataSource = useDataSource(commerceDataSource);
  const categoryId = commerceDataSource?.id?.value;
  const request = useMemo(
    () => dataSource && (() => dataSource.fetchCategory(categoryId)),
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

// The tags by which expressions find the category. The second one is always "success", since the state only determines
// which children are shown.
const TAGS = ['CategoryZone', 'success'];

type PropsV2 = CommonProps &
  CategoryQuery & { categoryDefaultId?: string; categoryId?: string; instanceId?: string };

/** Shows a category of the product domain, or without an id, the whole catalog. Repeaters render its subcategories. */
function BaseCategoryZoneV2(props: PropsV2) {
  const { categoryDefaultId, categoryId, children, instanceId, levels, limit, page, ...view } = props;
  const id = categoryId || categoryDefaultId;
  const instance = useInstance('product', instanceId);
  const recordId = id ?? STATIC_CATEGORY_ID.root;
  const data = findRecord(instance?.categories, recordId);
  useLoadedEntry({
    id,
    value: data?.category,
    add: instance && (() => instance.addCategory(recordId)),
    fetch: () => data?.fetchCategory({ limit, levels, page }),
  });

  const category = data?.category.payload;
  const rawResponse = category && 'rawResponse' in category ? category.rawResponse : undefined;
  const categories = category && 'categories' in category ? category.categories : undefined;
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={categories}
        status={data?.category.status ?? 'loading'}
        tags={TAGS}
        value={{ category, id, rawResponse }}
      >
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const CategoryZoneV2 = bindComponent(BaseCategoryZoneV2, {
  limit: 'number',
  page: 'number',
  levels: 'number',
  categoryId: 'text',
  categoryDefaultId: 'text',
});
