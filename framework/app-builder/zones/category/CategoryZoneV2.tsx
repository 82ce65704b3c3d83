import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CategoryQuery } from '@framework/app-builder/integrations/product/ProductImplementation';
import { findRecord } from '@framework/app-builder/integrations/records';
import { useInstance } from '@framework/app-builder/store/hooks';
import { STATIC_CATEGORY_ID } from '@framework/shop-records/product/normalizeCategory';
import { useLoadedEntry } from '../shared/useLoadedEntry';
import { ZoneContent } from '../shared/ZoneContent';

// The tags by which expressions find the category. The second one is always "success", since the state only determines
// which children are shown.
const TAGS = ['CategoryZone', 'success'];

type Props = CommonProps &
  CategoryQuery & { categoryDefaultId?: string; categoryId?: string; instanceId?: string };

/** Shows a category of the product domain, or without an id, the whole catalog. Repeaters render its subcategories. */
function BaseCategoryZoneV2(props: Props) {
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
