import { encodeId } from '@framework/storefront-api/ids';
import { collectionTitles } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { extractHandle } from '@/core/utilities/urls';
import { getWebPagePath } from '@/navigation/linking/webPagePath';

const { allBrands, brands } = collectionTitles;

const BRAND_LISTS: readonly string[] = [allBrands, brands];

/** Product types by the first tag of a menu entry. The entry's collection is then filtered by that type. */
const PRODUCT_TYPES: Partial<Record<string, string>> = { beanie: 'Beanies' };

const toSegment = (id: string) => encodeURIComponent(encodeId(id));

export const getCollectionPath = (id: string): string => `/shop/pindex/${toSegment(id)}`;

/** Returns the path that a menu entry without a submenu opens. Undefined if there is nothing to open. */
export function getMenuItemPath({ resourceId, tags, title, type, url }: ShopMenuItem): string | undefined {
  if (BRAND_LISTS.includes(title)) return '/shop/brands';
  if (type === 'COLLECTION' && resourceId) {
    const productType = PRODUCT_TYPES[tags[0] ?? ''];
    const query = productType ? `?product_type=${productType}` : '';
    return getCollectionPath(resourceId) + query;
  }
  if (type === 'PRODUCT' && resourceId) return `/shop/PDP/${toSegment(resourceId)}`;
  // A collection or product without an id was deleted, together with its page.
  if (type === 'COLLECTION' || type === 'PRODUCT' || !url) return undefined;
  return getWebPagePath(url, title);
}

/** Returns whether a menu entry or any of its descendants has something to open. */
export const hasTarget = (item: ShopMenuItem): boolean =>
  getMenuItemPath(item) !== undefined || Boolean(item.items?.some(hasTarget));

/** Returns the path of an entry's submenu. The entry itself must be passed as a parameter. */
export const getCategoryPath = ({ id, url }: ShopMenuItem): string =>
  `/shop/category/${encodeURIComponent(extractHandle(url) ?? id)}`;
