import { screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { darkMode, lightMode } from '@/theme/palettes';
import { getBarStyle } from './barStyle';
import { darkModeBottomTab, defaultBottomTab } from './presets';

test.each([
  ['DiscoverHome', undefined, 'dark', true, true],
  ['DiscoverHome', { initialTabIndex: '1' }, undefined, false, false],
  ['DiscoverHome', { discoverFeedTabIndex: 0, initialTabIndex: 1 }, 'dark', true, true],
  ['DiscoverOrderDetails', undefined, 'dark', false, false],
  ['AccountLoyaltyPIP', undefined, undefined, false, true],
  ['StartGate', undefined, undefined, false, false],
])('the style of the bars over %s with %j', (name, params, theme, isTransparent, isOverContent) => {
  expect(getBarStyle({ name, params })).toEqual({ theme, isTransparent, isOverContent });
});

test.each([
  ['/discover/order/8597144', 'Subtotal', darkMode, darkModeBottomTab],
  ['/account/my-preferences', 'Which categories do you shop for?', lightMode, defaultBottomTab],
])('%s and the tab bar below it have the same theme', async (path, text, { textPrimary }, tabs) => {
  await openScreen(path, 'june');
  expect(await screen.findByText(text)).toHaveStyle({ color: textPrimary });
  expect(screen.getByText('SHOP')).toHaveStyle({ color: tabs.tabBarInactiveTintColor });
});
