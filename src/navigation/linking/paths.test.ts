import { tabRoutes } from '@/navigation/routes';
import { getPathFromState } from './getPathFromState';
import { matchPath } from './matchPath';
import { normalizeLegacyPath } from './normalizeLegacyPath';

/** Links and their current paths. A current path must not be rewritten again. */
const rewrites: [string, string][] = [
  ['', 'shop'],
  ['//?x=1', 'shop'],
  ['account', 'loyalty'],
  ['/id?x=1', 'loyalty'],
  ['id/loyalty', 'loyalty'],
  ['for-you', 'discover?initialTabIndex=1'],
  ['app/for-you', 'discover?initialTabIndex=1'],
  ['id/qr/scan?x=1', 'id/qr?x=1&scan=true'],
  ['shop/PDP?productId=abc&categoryId=x', 'shop/PDP/abc?categoryId=x'],
  ['shop/PDP?id=abc', 'shop/PDP/abc'],
  ['shop/PDP?productId=&id=abc', 'shop/PDP?productId=&id=abc'],
  ['shop/PDP', 'shop/PDP'],
  ['shop/pindex?categoryId=sale&x=1', 'shop/pindex/sale?x=1'],
  ['shop/pindex?x=1', 'shop'],
  ['discover/pindex?categoryId=sale', 'discover/pindex/sale'],
  ['discover/pindex', 'discover'],
  ['cart/pindex?categoryId=sale', 'cart/pindex/sale'],
  ['cart/pindex', 'cart'],
  ['id/pindex?categoryId=sale', 'id/pindex/sale'],
  ['id/pindex', 'loyalty'],
  ['app/categories?categoryId=sale', 'shop/pindex/sale'],
  ['app/categories?categoryId=', 'shop'],
  ['app/products?productId=tee&x=1', 'shop/PDP/tee?x=1'],
  ['app/products', 'shop'],
  ['app/drawings?drawingId=7&x=1', 'drawingsLaunched/7'],
  ['app/drawings?x=1', 'drawings?x=1'],
  ['app/loyalty?x=1', 'loyalty'],
  ['app/loyalty/categories?categoryId=sale&x=1', 'id/pindex/sale?x=1'],
  ['app/loyalty/categories', 'loyalty'],
  ['app/order?orderId=5', 'account/order/5?orderId=5'],
  ['app/order?x=1', 'account/orders'],
  ['app/icon?customerOfferId=3', 'id/myicons/3'],
  ['app/icon', 'id/myicons'],
  ['app/exclusiveContent?customerOfferId=3', 'id/exclusiveContent/3'],
  ['app/exclusiveContent', 'id/exclusiveContent'],
  ['app/freeForm', 'loyalty'],
  ['app/earlyAccess', 'id/earlyAccess'],
  ['app/exclusiveAccess', 'id/exclusiveAccess'],
  ['app/tierExclusives', 'id/exclusiveAccess'],
  ['app/nibbet/qr?x=1', 'id/nibbet/qr?x=1'],
  ['app/nibbet/punchCard', 'loyalty?initialSection=punchCard'],
  ['id/nibbet/punchCard', 'loyalty?initialSection=punchCard'],
  ['app/offer?customerOfferId=3', 'id/offer/3'],
  ['app/offer', 'loyalty'],
  ['app/achievements', 'id/achievements'],
  ['app/moments', 'id/moments'],
  ['/app/moments/', 'id/moments'],
  ['app/moment?momentId=3', 'id/moment/3'],
  ['/app/moment/?momentId=3', 'id/moment/3'],
  ['app/moment', 'id/moments'],
  ['app/settings', 'loyalty?idTab=settings'],
  ['account/login', 'account/sign-in'],
  ['account/register', 'account/join'],
  ['products/tee?variant=1', 'shop/PDP/tee'],
  ['products', 'shop'],
  ['products/', 'shop'],
  ['collections/', 'shop'],
  ['collections/all', 'shop'],
  ['collections/all/boots', 'shop'],
  ['collections/sale/products/tee', 'shop/PDP/tee?categoryId=sale'],
  ['collections/sale/products/tee?categoryId=new', 'shop/PDP/tee?categoryId=new'],
  ['collections/sale/products/', 'shop/pindex/sale'],
  ['collections/sale?page=2', 'shop/pindex/sale'],
  ['/faq?x=1', 'corla-webview/faq'],
  ['/faq/', 'corla-webview/faq'],
  ['Corla-loyalty-program', 'corla-webview/loyalty-info'],
  ['/pages/faq?x=1', '/pages/faq?x=1'],
  ['constructor', 'constructor'],
];

test.each(rewrites)('"%s" is rewritten to "%s"', (link, path) => {
  expect(normalizeLegacyPath(link)).toBe(path);
  expect(normalizeLegacyPath(path)).toBe(path);
});

function findRoute(link: string) {
  const match = matchPath(normalizeLegacyPath(link));
  return match && { name: match.route.name, params: match.params };
}

test.each([
  ['id', 'gid://shopify/Product/7'],
  ['id', '50% off?'],
  ['id', 'a#b'],
  ['id', 'crème brûlée'],
])('special characters in a parameter are encoded: %s=%s', (name, value) => {
  const link = `shop/PDP?${new URLSearchParams({ [name]: value })}`;
  expect(findRoute(link)).toEqual({ name: 'ShopPDP', params: { id: value } });
});

test.each<[string, string | undefined, object | undefined]>([
  ['discover/cart', 'DiscoverCart', {}],
  ['discover/favorites/', 'DiscoverMyFavorites', {}],
  ['discover/xyz', 'DiscoverStory', { id: 'xyz' }],
  ['shop/pdp/x', undefined, undefined],
  ['shop/PDP', undefined, undefined],
  ['account/sign-in', undefined, undefined],
  ['shop/PDP/%E0?id=other', 'ShopPDP', { id: '%E0' }],
  ['drawingsLaunched/7', 'DrawingsDrawingLaunched', { drawingId: '7' }],
  ['account/order/5/returns', 'ViewReturns', { orderId: '5' }],
  [
    '/external?uri=https://a/b?c=1&title=Two+words',
    'DiscoverExternalWebView',
    { uri: 'https://a/b?c=1', title: 'Two words' },
  ],
  ['external?injectedJavaScriptBeforeContentLoaded=x&uri=y', 'DiscoverExternalWebView', { uri: 'y' }],
])('"%s" opens %s', (link, name, params) => {
  expect(findRoute(link)).toEqual(name && { name, params });
});

test('every path opens its screen, whose state returns the same path', () => {
  for (const { name, path } of tabRoutes) {
    const link = `${path.replace(/:\w+/g, 'a%20b')}?sort=new`;
    const route = findRoute(link);
    expect([path, route?.name]).toEqual([path, name]);
    expect(route && getPathFromState({ routes: [route] })).toBe(link);
  }
});
