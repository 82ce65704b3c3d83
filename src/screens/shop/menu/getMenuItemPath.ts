import { encodeId } from '@framework/storefront-api/ids';
import { collectionTitles } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { extractHandle } from '@/core/utilities/urls';
import { getWebPagePath } from '@/navigation/linking/webPagePath';

const { allBrands, brands } = collectionTitles;

const BRAND_LISTS: readonly string[] = [allBrands, brands];

/** Product types by the first tag of a menu entry, whose collection then shows that type only. */
const PRODUCT_TYPES: Partial<Record<string, string>> = { beanie: 'Beanies' };

const toSegment = (id: string) => encodeURIComponent(encodeId(id));

export const getCollectionPath = (id: string): string => `/shop/pindex/${toSegment(id)}`;

/** The path that a menu entry opens if it has no submenu. Undefined if there is nothing to open. */
export function getMenuItemPath({ resourceId, tags, title, type, url }: ShopMenuItem): string | undefined {
  if (BRAND_LISTS.includes(title)) return '/shop/brands';
  if (type === 'COLLECTION' && resourceId) {
    const productType = PRODUCT_TYPES[tags[0] ?? ''];
    const query = productType ? `?product_type=${productType}` : '';
    return getCollectionPath(resourceId) + query;
  }
  if (type === 'PRODUCT' && resourceId) return `/shop/PDP/${toSegment(resourceId)}`;
  // A collection or product without an id has been deleted, and so has its page.
  if (type === 'COLLECTION' || type === 'PRODUCT' || !url) return undefined;
  return getWebPagePath(url, title);
}

/** Whether a menu entry, or any entry below it, has something to open. */
export const leadsOn = (item: ShopMenuItem): boolean =>
  getMenuItemPath(item) !== undefined || Boolean(item.items?.some(leadsOn));

/** The path of an entry's submenu. The entry itself has to be passed beside it, as a parameter. */
export const getCategoryPath = ({ id, url }: ShopMenuItem): string =>
  `/shop/category/${encodeURIComponent(extractHandle(url) ?? id)}`;
