import { collectionTitles, FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from './ShopMenuItem';

const { carousel, grid } = collectionTitles;

/** The ids of all collections that a menu shows with a picture, on every level. */
export const collectFeaturedCollectionIds = (
  items: readonly ShopMenuItem[],
  parentTitle?: string,
): string[] =>
  items.flatMap(({ items: below = [], resourceId, title }) => {
    const isFeatured =
      title.includes(FEATURED_COLLECTION_TOKEN) || parentTitle === carousel || parentTitle === grid;
    return [...(isFeatured && resourceId ? [resourceId] : []), ...collectFeaturedCollectionIds(below, title)];
  });
