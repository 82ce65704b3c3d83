import { encodeId } from '@framework/storefront-api/ids';
import { collectionTitles } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { getWebPagePath } from '@/navigation/linking/webPagePath';

const { allBrands, brands } = collectionTitles;

const BRAND_LISTS: readonly string[] = [allBrands, brands];
const WEB_PAGES: readonly ShopMenuItem['type'][] = ['ARTICLE', 'BLOG', 'HTTP', 'PAGE'];

/** Narrows a collection to products of one type, by the first tag of its entry. */
const PRODUCT_TYPES: Partial<Record<string, string>> = { beanie: 'Beanies' };

const toSegment = (id: string) => encodeURIComponent(encodeId(id));

export const getCollectionPath = (id: string): string => `/shop/pindex/${toSegment(id)}`;

/** Where an entry without others below it leads, if anywhere. */
export function getMenuItemPath({ resourceId, tags, title, type, url }: ShopMenuItem): string | undefined {
  if (BRAND_LISTS.includes(title)) return '/shop/brands';
  if (type === 'COLLECTION' && resourceId) {
    const productType = PRODUCT_TYPES[tags[0] ?? ''];
    const query = productType ? `?product_type=${productType}` : '';
    return getCollectionPath(resourceId) + query;
  }
  if (WEB_PAGES.includes(type) && url) return getWebPagePath(url, title);
  if (type === 'PRODUCT' && resourceId) return `/shop/PDP/${toSegment(resourceId)}`;
  return undefined;
}

/** The path of an entry's own menu. What the menu holds travels beside it. */
export function getCategoryPath({ id, url }: ShopMenuItem): string {
  const segment = url?.split('/').at(-1) || id;
  return `/shop/category/${encodeURIComponent(segment)}`;
}
