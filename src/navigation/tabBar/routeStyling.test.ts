import {
  getAndroidRouteStatusBarStyleOptions,
  getTabChildRoutePath,
  isTransparentRoute,
  shouldApplyDarkMode,
  shouldUseAbsoluteTabBar,
} from './routeStyling';

test.each([
  ['AccountTab', 'AccountHome', undefined, '/loyalty'],
  ['AccountTab', 'ViewReturns', undefined, '/account/order/:orderId/returns'],
  ['ShopTab', 'ShopPDP', { id: 'x' }, '/shop/PDP/:id'],
  ['ShopTab', 'AccountHome', undefined, undefined],
  ['DiscoverTab', 'DiscoverHome', undefined, '/discover'],
  ['DiscoverTab', 'DiscoverHome', { initialTabIndex: '1' }, '/discover'],
  ['DiscoverTab', 'DiscoverHome', { initialTabIndex: 1 }, '/for-you'],
  ['DiscoverTab', 'DiscoverHome', { discoverFeedTabIndex: 0, initialTabIndex: 1 }, '/discover'],
])('%s shows %s with %j under %s', (tabRouteName, routeName, params, path) => {
  expect(getTabChildRoutePath({ tabRouteName, routeName, params })).toBe(path);
});

test.each([
  ['//discover/?x=1#y', 'transparent'],
  ['/for-you', ''],
  ['/loyalty', 'dark'],
  ['/account/order/:orderId/returns', 'dark'],
  ['/id/exclusiveContent', 'dark'],
  ['/id/exclusiveContent/:offerId', ''],
  ['/shop/PDP/:id', 'under the bar'],
  ['/discover/pindex/:categoryId', 'under the bar'],
  ['/shop/query', 'under the bar'],
  ['/cart/id/pindex/:categoryId', 'under the bar'],
  ['/id/pindex/:categoryId', 'under the bar'],
  ['/drawingsLaunched/:drawingId', ''],
  ['/account/favorites', ''],
  [undefined, ''],
])('%s is %s', (path, look) => {
  const looks = [
    isTransparentRoute(path) && 'transparent',
    shouldApplyDarkMode(path) && 'dark',
    shouldUseAbsoluteTabBar(path) && 'under the bar',
  ];
  expect(looks.filter(Boolean).join()).toBe(look);
  const isLight = look !== 'transparent' && look !== 'dark';
  expect(getAndroidRouteStatusBarStyleOptions(path)).toEqual(isLight ? { statusBarStyle: 'dark' } : {});
});
