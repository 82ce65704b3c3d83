import { screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { darkMode, lightMode } from '@/theme/palettes';
import { darkModeBottomTab, defaultBottomTab } from './presets';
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
  ['DiscoverTab', 'DiscoverHome', { initialTabIndex: '1' }, '/for-you'],
  ['DiscoverTab', 'DiscoverHome', { initialTabIndex: 1 }, '/for-you'],
  ['DiscoverTab', 'DiscoverHome', { discoverFeedTabIndex: 0, initialTabIndex: 1 }, '/discover'],
])('in %s, the route %s with %j has the path %s', (tabRouteName, routeName, params, path) => {
  expect(getTabChildRoutePath({ tabRouteName, routeName, params })).toBe(path);
});

test.each([
  ['//discover/?x=1#y', 'transparent'],
  ['/for-you', ''],
  ['/loyalty', 'dark'],
  ['/account/order/:orderId/returns', 'dark'],
  ['/discover/order/8597144', 'dark'],
  ['/account/my-preferences', ''],
  ['/id/discover/:id', ''],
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
])('the style of the tab bar over %s is "%s"', (path, expected) => {
  const styles = [
    isTransparentRoute(path) && 'transparent',
    shouldApplyDarkMode(path) && 'dark',
    shouldUseAbsoluteTabBar(path) && 'under the bar',
  ];
  expect(styles.filter(Boolean).join()).toBe(expected);
  const isLight = expected !== 'transparent' && expected !== 'dark';
  expect(getAndroidRouteStatusBarStyleOptions(path)).toEqual({ statusBarStyle: isLight ? 'dark' : 'light' });
});

test.each([
  ['/discover/order/8597144', 'Subtotal', darkMode, darkModeBottomTab],
  ['/account/my-preferences', 'Which categories do you shop for?', lightMode, defaultBottomTab],
])('%s and the tab bar below it have the same theme', async (path, text, { textPrimary }, tabs) => {
  await openScreen(path, 'june');
  expect(await screen.findByText(text)).toHaveStyle({ color: textPrimary });
  expect(screen.getByText('SHOP')).toHaveStyle({ color: tabs.tabBarInactiveTintColor });
});
