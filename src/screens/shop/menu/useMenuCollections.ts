import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import { collectionsQuery } from '@/commerce/collections/collections';
import { FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import { getNavImage } from '@/commerce/collections/navImages';
import { featuredCollectionsQuery, getFeaturedCollectionIds } from '@/commerce/menus/featuredCollections';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { shopCategoriesQuery } from '@/commerce/menus/shopCategories';
import { attempt } from '@/core/utilities/attempt';
import { getWebPagePath } from '@/navigation/linking/webPagePath';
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

export const getMenuCollectionImage = (featured: MenuCollection): string | undefined =>
  getNavImage(featured) ?? featured.collection.image?.url;

/** Returns the title of a collection in a menu. Its entry may contain another one after `FEATURED_COLLECTION_TOKEN`. */
export function getMenuCollectionTitle({ collection, menuItem: { title } }: MenuCollection): string {
  const menuTitle = title.includes(FEATURED_COLLECTION_TOKEN)
    ? title.split(FEATURED_COLLECTION_TOKEN)[1]
    : title;
  return menuTitle || collection.title;
}

/** Returns the path that a collection opens: its web page or article, or else its products. */
export function getMenuCollectionPath({ collection, menuItem }: MenuCollection): string {
  const { handle, onlineStoreUrl, title } = collection;
  if (onlineStoreUrl) return getWebPagePath(onlineStoreUrl, title);
  const { type, url } = menuItem;
  if ((type === 'ARTICLE' || type === 'BLOG') && url) return getWebPagePath(url, title || menuItem.title);
  return `/shop/pindex/${encodeURIComponent(handle)}`;
}

/** Prefetches the products of the collection that a path opens, if any. The screen then reuses the request. */
export function prefetchCollection(path = ''): void {
  // Only lists without filters.
  const [, categoryId] = /^\/shop\/pindex\/([^/?]+)$/.exec(path) ?? [];
  if (!categoryId) return;
  attempt(async () => {
    const { prefetchProducts } = await import('@/screens/shop/PIP/PIP');
    await prefetchProducts(decodeURIComponent(categoryId));
  });
}
