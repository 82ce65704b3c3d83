import { FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import { getNavImage } from '@/commerce/collections/navImages';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { attempt } from '@/core/utilities/attempt';
import { parsePathToTabTarget } from '@/navigation/linking/destination';
import { getWebPagePath } from '@/navigation/linking/webPagePath';
import type { MenuCollection } from './useMenuCollections';

export const getMenuCollectionImage = (featured: MenuCollection, imageIndex?: number): string | undefined =>
  getNavImage(featured, imageIndex) ?? featured.collection.image?.url;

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

/** A collection's path without filters. */
const COLLECTION_PATH = /^\/shop\/pindex\/[^/?]+$/;

const hasCategory = g.object({ categoryId: g.string() });

/** Prefetches the products of the collection that a path opens, if any. The screen then reuses the request. */
export function prefetchCollection(path = ''): void {
  const destination = COLLECTION_PATH.test(path) ? parsePathToTabTarget(path) : undefined;
  const params = validate(destination?.leafRoute.params, hasCategory);
  if (!params) return;
  attempt(async () => {
    const { prefetchProducts } = await import('@/screens/shop/PIP/PIP');
    await prefetchProducts(params.categoryId);
  });
}
