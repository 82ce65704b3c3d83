import { hasOwn } from '@/core/utilities/records';
import { decodeSegment } from '@/core/utilities/urls';
import { getVendorPath } from './getVendorPath';
import { dropLeadingSlashes, dropOuterSlashes, encodeSegment, joinQuery, splitAtQuery } from './pathText';
import { webPageTypes } from './webPageTypes';

/** Returns the current path for an old one, or undefined if the rule doesn't apply. */
type Rewrite = (query: URLSearchParams) => string | undefined;

const redirectTo =
  (path: string): Rewrite =>
  () =>
    path;

/** Moves a parameter from the query into the path, and preserves the others. Without a value the path is `fallback`. */
const moveIntoPath =
  (path: string, name: string, fallback: string): Rewrite =>
  (query) => {
    const value = query.get(name);
    if (!value) return fallback;
    query.delete(name);
    return joinQuery(`${path}/${encodeSegment(value)}`, query);
  };

/** Moves one parameter into the path, and drops the others. */
const replaceWithPath =
  (path: string, name: string, fallback: string): Rewrite =>
  (query) => {
    const value = query.get(name);
    return value ? `${path}/${encodeSegment(value)}` : fallback;
  };

const rewrites: Record<string, Rewrite> = {
  '': redirectTo('shop'),
  account: redirectTo('loyalty'),
  id: redirectTo('loyalty'),
  'id/loyalty': redirectTo('loyalty'),
  'for-you': redirectTo('discover?initialTabIndex=1'),
  'app/for-you': redirectTo('discover?initialTabIndex=1'),
  'id/qr/scan': (query) => {
    query.set('scan', 'true');
    return joinQuery('id/qr', query);
  },
  'shop/PDP': (query) => {
    const value = query.get(query.has('productId') ? 'productId' : 'id');
    if (!value) return undefined;
    query.delete('id');
    query.delete('productId');
    return joinQuery(`shop/PDP/${encodeSegment(value)}`, query);
  },
  'shop/pindex': moveIntoPath('shop/pindex', 'categoryId', 'shop'),
  'discover/pindex': moveIntoPath('discover/pindex', 'categoryId', 'discover'),
  'cart/pindex': moveIntoPath('cart/pindex', 'categoryId', 'cart'),
  'id/pindex': moveIntoPath('id/pindex', 'categoryId', 'loyalty'),
  'app/categories': moveIntoPath('shop/pindex', 'categoryId', 'shop'),
  'app/products': moveIntoPath('shop/PDP', 'productId', 'shop'),
  'app/drawings': (query) => {
    const drawingId = query.get('drawingId');
    return drawingId ? `drawingsLaunched/${encodeSegment(drawingId)}` : joinQuery('drawings', query);
  },
  'app/loyalty': redirectTo('loyalty'),
  'app/loyalty/categories': moveIntoPath('id/pindex', 'categoryId', 'loyalty'),
  'app/order': (query) => {
    const orderId = query.get('orderId');
    return orderId ? joinQuery(`account/order/${encodeSegment(orderId)}`, query) : 'account/orders';
  },
  'app/icon': replaceWithPath('id/myicons', 'customerOfferId', 'id/myicons'),
  'app/exclusiveContent': replaceWithPath('id/exclusiveContent', 'customerOfferId', 'id/exclusiveContent'),
  'app/freeForm': redirectTo('loyalty'),
  'app/earlyAccess': redirectTo('id/earlyAccess'),
  'app/exclusiveAccess': redirectTo('id/exclusiveAccess'),
  'app/tierExclusives': redirectTo('id/exclusiveAccess'),
  'app/nibbet/qr': (query) => joinQuery('id/nibbet/qr', query),
  'app/nibbet/punchCard': redirectTo('loyalty?initialSection=punchCard'),
  'id/nibbet/punchCard': redirectTo('loyalty?initialSection=punchCard'),
  'app/offer': replaceWithPath('id/offer', 'customerOfferId', 'loyalty'),
  'app/achievements': redirectTo('id/achievements'),
  'app/moments': redirectTo('id/moments'),
  'app/moment': replaceWithPath('id/moment', 'momentId', 'id/moments'),
  'app/settings': redirectTo('loyalty?idTab=settings'),
  'account/login': redirectTo('account/sign-in'),
  'account/register': redirectTo('account/join'),
  'collections/vendors': (query) => dropLeadingSlashes(getVendorPath(query.get('q') ?? '') ?? 'shop/brands'),
  // Only the web site lists the products of a type.
  'collections/types': redirectTo('shop'),
};

/** Rewrites the web site's URLs of products and collections. */
function rewriteShopPage(path: string, query: URLSearchParams): string | undefined {
  const [area, handle, , product] = path.split('/');
  if (area === 'products') return handle ? `shop/PDP/${handle}` : 'shop';
  if (area !== 'collections') return undefined;
  if (path.includes('/products/') && product) {
    if (handle && !query.has('categoryId')) query.set('categoryId', decodeSegment(handle));
    return joinQuery(`shop/PDP/${product}`, query);
  }
  // "all" isn't a collection but the web site's list of all products, which may have a filter: "collections/all/boots".
  return handle && handle !== 'all' ? `shop/pindex/${handle}` : 'shop';
}

/** Returns the current path for an outdated one, or for one of the web site. Current paths stay the same. */
export function normalizeLegacyPath(input: string): string {
  const [base, queryText] = splitAtQuery(input);
  const path = dropOuterSlashes(base);
  const query = new URLSearchParams(splitAtQuery(queryText)[0]);
  const rewritten = hasOwn(rewrites, path) ? rewrites[path]?.(query) : rewriteShopPage(path, query);
  if (rewritten !== undefined) return rewritten;
  return hasOwn(webPageTypes, path) ? `corla-webview/${webPageTypes[path]}` : input;
}
