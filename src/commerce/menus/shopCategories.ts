import { fetchMetaobjects } from '@/commerce/storefront/defineMetaobjectsQuery';
import { transformMetaobjectData } from '@/commerce/storefront/readMetaobjects';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { isUATEnv } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { attempt } from '@/core/utilities/attempt';
import { defineQuery } from '@/state/query/defineQuery';
import { createMarketStorage } from './createMarketStorage';
import { prefetchFeaturedCollections, showStoredCollections } from './featuredCollections';
import { fetchMenu } from './menus';
import { isShopMenuItem, type ShopMenuItem } from './ShopMenuItem';

/* The tabs of the shop's home screen. Each has the format of a menu item, and contains a whole menu. */

type ShopCategoriesData = {
  menu_handle?: string | null;
  /** A number in a string. */
  order?: string | null;
  title?: string | null;
};

const MAX_CATEGORIES = 15;

const storedCategories = createMarketStorage(AsyncStorageKeys.ShopMenu, isShopMenuItem);

/** The only tab of a test shop without content. */
const placeholder: ShopCategoriesData = { menu_handle: '3-0-shop', title: 'Shop' };

const getPosition = ({ order }: ShopCategoriesData) => Number(order) || 0;

async function fetchCategoriesData(): Promise<ShopCategoriesData[]> {
  const { metaobjects } = await fetchMetaobjects({ type: 'shop_categories_data', first: MAX_CATEGORIES });
  const records = metaobjects.edges.map(({ node }) =>
    transformMetaobjectData<keyof ShopCategoriesData>(node),
  );
  if (!records.length && isUATEnv) return [placeholder];
  return records.sort((first, second) => getPosition(first) - getPosition(second));
}

async function fetchCategory({ menu_handle, title }: ShopCategoriesData): Promise<ShopMenuItem[]> {
  const menu = menu_handle ? await fetchMenu(menu_handle) : undefined;
  if (!menu) return [];
  const { id, items } = menu;
  return [{ id, items, resourceId: null, tags: [], title: title ?? '', type: 'PAGE', url: null }];
}

async function fetchAndStoreCategories(): Promise<ShopMenuItem[]> {
  const categories = (await Promise.all((await fetchCategoriesData()).map(fetchCategory))).flat();
  attempt(() => storedCategories.save(categories));
  return categories;
}

/** Shows the stored menus until the shop has responded, as stale ones, so that they are refetched if it fails. */
async function showStoredCategories(): Promise<void> {
  const hasChanged = createChangeDetector();
  const stored = await storedCategories.read();
  const { fill, read } = shopCategoriesQuery();
  // First, so that the menus render with their images.
  if (stored) await attempt(() => showStoredCollections(stored));
  if (stored && !read()) fill(stored, hasChanged, { updatedAt: 0 });
}

/** The shop's tabs, each with its menu. */
export const shopCategoriesQuery = defineQuery(() => ({
  key: ['shopify', 'menu', 'shop-categories-data'],
  fetch: () => {
    attempt(showStoredCategories);
    return fetchAndStoreCategories();
  },
  access: 'everybody',
  retry: 2,
}));

/**
 * Prefetches the menus and their collections before the shop's tab is opened: from the last visit, or else from the
 * shop.
 */
export async function prefetchMenus(): Promise<void> {
  const hasChanged = createChangeDetector();
  const { fill, queryKey, read } = shopCategoriesQuery();
  // The tab is open, and loads them itself.
  if (queryClient.getQueryState(queryKey)) return;
  await showStoredCategories();
  if (read()) return;
  const categories = await fetchAndStoreCategories();
  await prefetchFeaturedCollections(categories);
  fill(categories, hasChanged);
}
