import { useInstances } from '@framework/app-builder/store/hooks';
import { STATIC_CATEGORY_ID } from '@framework/commerce-integration/product/normalizeCategory';
import { findRecord, type OptionalId } from '../records';

/** Provides the products and categories of a page. Without an id, the category is the whole catalog. */
export function useProductInstance(instanceId?: OptionalId) {
  const instance = findRecord(useInstances('product'), instanceId);
  return (
    instance && {
      ...instance,
      addCategory: (id?: OptionalId) => instance.addCategory(id ?? STATIC_CATEGORY_ID.root),
      getProductData: (id?: OptionalId) => findRecord(instance.products, id),
      getCategoryData: (id?: OptionalId) => findRecord(instance.categories, id ?? STATIC_CATEGORY_ID.root),
    }
  );
}
