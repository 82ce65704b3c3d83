import { metaobjectsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { transformMetaobjectsData } from '@/commerce/storefront/transformMetaobjectsData';
import { isUATEnv } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { readMenu } from './menus';
import type { ShopMenuItem } from './ShopMenuItem';

/** One tab of the shop: like an entry of a menu, with the whole menu below it. */
export type ShopMenuCategory = Pick<ShopMenuItem, 'id' | 'items' | 'tags' | 'title' | 'type'>;

type ShopCategoriesData = {
  menu_handle?: string | null;
  /** A number. */
  order?: string | null;
  title?: string | null;
};

const MOST = 15;

/** A shop that is still being set up has something to show all the same. */
const placeholder: ShopCategoriesData = { menu_handle: '3-0-shop', title: 'Shop' };

const getOrder = ({ order }: ShopCategoriesData) => Number(order) || 0;

async function readCategoriesData(): Promise<ShopCategoriesData[]> {
  const source = await metaobjectsShopifyDataSourcePromise();
  const { data } = await source.fetchMetaobjects('shop_categories_data', MOST);
  const records = transformMetaobjectsData<keyof ShopCategoriesData>(
    data.metaobjects.edges.map(({ node }) => node),
  );
  if (!records.length && isUATEnv) return [placeholder];
  return records.sort((first, second) => getOrder(first) - getOrder(second));
}

async function readCategory({ menu_handle, title }: ShopCategoriesData): Promise<ShopMenuCategory[]> {
  const menu = menu_handle ? await readMenu(menu_handle) : undefined;
  return menu ? [{ id: menu.id, items: menu.items, tags: [], title: title ?? '', type: 'PAGE' }] : [];
}

export const shopCategoriesQuery = defineQuery(() => ({
  key: ['shopify', 'menu', 'shop-categories-data'],
  fetch: async () => (await Promise.all((await readCategoriesData()).map(readCategory))).flat(),
  access: 'everybody',
  retry: 2,
}));

export const useShopifyMenusQuery = ({ enabled }: { enabled?: boolean } = {}) =>
  useDefinedQuery(shopCategoriesQuery(), { enabled });
