import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import { useShopifyCollectionsQuery } from '@/commerce/collections/collections';
import { collectFeaturedCollectionIds } from '@/commerce/menus/collectFeaturedCollectionIds';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { shopCategoriesQuery } from '@/commerce/menus/shopCategories';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';

/** A collection that a menu shows by its picture, with the entry that leads to it. */
export type MenuCollection = { collection: CollectionRecord; menuItem: ShopMenuItem };

/** The collections of menu entries. Those of all tabs are read with one request, whichever tab asks first. */
export function useMenuCollections(menuItems: readonly ShopMenuItem[]) {
  const { data: featuredIds } = useDefinedQuery(shopCategoriesQuery(), {
    select: (categories) => [...new Set(collectFeaturedCollectionIds(categories ?? []))],
  });
  const ids = menuItems.flatMap(({ resourceId }) => resourceId ?? []);
  const isFeatured = featuredIds && ids.every((id) => featuredIds.includes(id));
  const { data, isLoading } = useShopifyCollectionsQuery({
    collectionIds: isFeatured ? featuredIds : ids,
    enabled: Boolean(menuItems[0]?.resourceId),
  });
  const collections = menuItems.flatMap((menuItem): MenuCollection[] => {
    const collection = data?.find(({ id }) => id === menuItem.resourceId);
    return collection ? [{ collection, menuItem }] : [];
  });
  return { collections, isLoading };
}
