import { FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import { getNavImage } from '@/commerce/collections/navImages';
import { getWebPagePath } from '@/navigation/linking/webPagePath';
import type { MenuCollection } from './useMenuCollections';

/** How a collection is shown in a menu, and where it leads. */

export const getPicture = (featured: MenuCollection, imageIndex?: number): string | undefined =>
  getNavImage(featured, imageIndex) ?? featured.collection.image?.url;

/** As the menu has it: its entry may carry a new title after the word that features it. */
export function getTitle({ collection, menuItem: { title } }: MenuCollection): string {
  const shown = title.includes(FEATURED_COLLECTION_TOKEN) ? title.split(FEATURED_COLLECTION_TOKEN)[1] : title;
  return shown || collection.title;
}

/** Pages and articles are of the web site, all else has products. */
export function getPath({ collection, menuItem }: MenuCollection): string {
  const { handle, onlineStoreUrl, title } = collection;
  if (onlineStoreUrl) return getWebPagePath(onlineStoreUrl, title);
  const { type, url } = menuItem;
  if ((type === 'ARTICLE' || type === 'BLOG') && url) return getWebPagePath(url, title || menuItem.title);
  return `/shop/pindex/${encodeURIComponent(handle)}`;
}
