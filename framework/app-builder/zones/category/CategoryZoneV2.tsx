import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CategoryQuery } from '@framework/app-builder/integrations/product/ProductImplementation';
import { useProduct } from '@framework/app-builder/integrations/product/productHooks';
import type { PropsWithChildren } from 'react';
import { getZoneId } from '../shared/getZoneId';
import { useLoadedEntry } from '../shared/useLoadedEntry';
import { ZoneContent } from '../shared/ZoneContent';

// The tags by which expressions find the category. The second one is always "success", since the state only determines
// which children are shown.
const TAGS = ['CategoryZone', 'success'];

type CategoryIds = { categoryId?: string; instanceId?: string };

/** Without an id, the category is the whole catalog. */
function CategoryProvider({
  categoryId,
  children,
  instanceId,
  limit,
  levels,
  page,
}: PropsWithChildren<CategoryIds & CategoryQuery>) {
  const instance = useProduct().getProductInstance(instanceId);
  const data = instance?.getCategoryData(categoryId);
  useLoadedEntry({
    id: categoryId,
    value: data?.category,
    add: instance && (() => instance.addCategory(categoryId)),
    fetch: () => data?.fetchCategory({ limit, levels, page }),
  });

  const category = data?.category.payload;
  const rawResponse = category && 'rawResponse' in category ? category.rawResponse : undefined;
  const categories = category && 'categories' in category ? category.categories : undefined;
  return (
    <ZoneContent
      items={categories}
      status={data?.category.status ?? 'loading'}
      tags={TAGS}
      value={{ category, id: categoryId, rawResponse }}
    >
      {children}
    </ZoneContent>
  );
}

/** Shows a category of the product domain. Repeaters inside render its subcategories. */
function BaseCategoryZoneV2({
  categoryDefaultId,
  categoryId,
  children,
  instanceId,
  levels,
  limit,
  page,
  ...view
}: CommonProps & CategoryIds & CategoryQuery & { categoryDefaultId?: string }) {
  return (
    <AnchorView {...view}>
      <CategoryProvider
        categoryId={getZoneId(categoryId, categoryDefaultId)}
        instanceId={instanceId}
        levels={levels}
        limit={limit}
        page={page}
      >
        {children}
      </CategoryProvider>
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
