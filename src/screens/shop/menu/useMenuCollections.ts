import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import { collectionsQuery } from '@/commerce/collections/collections';
import { featuredCollectionsQuery, getFeaturedCollectionIds } from '@/commerce/menus/featuredCollections';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { shopCategoriesQuery } from '@/commerce/menus/shopCategories';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** A collection shown as an image in a menu, with its menu entry. */
export type MenuCollection = { collection: CollectionRecord; menuItem: ShopMenuItem };

/** Returns the collections of menu entries. Those of all the shop's tabs load in a single shared request. */
export function useMenuCollections(menuItems: readonly ShopMenuItem[]) {
  const { data: featuredIds } = useDefinedQuery(shopCategoriesQuery(), {
    select: (categories) => getFeaturedCollectionIds(categories ?? []),
  });
  const ids = menuItems.flatMap(({ resourceId }) => resourceId ?? []);
  const isFeatured = featuredIds && ids.every((id) => featuredIds.includes(id));
  const query = isFeatured ? featuredCollectionsQuery(featuredIds) : collectionsQuery(ids);
  const { data, isLoading } = useDefinedQuery(query);
  const collections = menuItems.flatMap((menuItem): MenuCollection[] => {
    const collection = data?.find(({ id }) => id === menuItem.resourceId);
    return collection ? [{ collection, menuItem }] : [];
  });
  return { collections, isLoading };
}
