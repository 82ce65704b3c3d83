import { connectApp } from '@services/testing/connectApp';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { getTabBarMetrics } from '@/components/ui/tabBarMetrics';
import { getStacks, openApp, wait } from '@/navigation/testing/app';
import { pressBack } from '@/navigation/testing/browserWindow';
import { getVisibleScreen } from '@/navigation/testing/screens';
import { darkMode, lightMode } from '@/theme/palettes';
import { defaultBottomTab } from '../tabBar/presets';
import { getTabOptions } from './tabOptions';

jest.useFakeTimers();
connectApp();

const pressTab = async (label: string) => {
  fireEvent.press(screen.getByText(label));
  await wait();
};

test('the tab bar is measured in the first tab that opens', async () => {
  await openApp({}, '/shop/PDP/abc');
  expect(getTabBarMetrics()).toMatchObject({ safeAreaBottom: 34 });
});

test('the tab bar is readable over the For You feed after a launch link to a product', async () => {
  await openApp({}, '/shop/PDP/abc');
  await act(async () => getVisibleScreen().navigator.open('/for-you'));
  await wait();
  expect(screen.getByText('SHOP')).toHaveStyle({ color: defaultBottomTab.tabBarInactiveTintColor });
});

test('a press on the selected tab returns to its root, which no other screen replaces', async () => {
  await openApp({}, '/shop/PDP/abc');
  await pressTab('SHOP');
  expect(getStacks().tab).toBe('ShopHome');
  await act(async () => getVisibleScreen().navigator.replace('/shop/PDP/xyz'));
  expect(getStacks().tab).toBe('ShopHome ShopPDP');
  await pressTab('SHOP');
  expect(getStacks().tab).toBe('ShopHome');
});

test('a tab also opens after a long press', async () => {
  await openApp();
  await userEvent
    .setup({ advanceTimers: jest.advanceTimersByTime })
    .longPress(screen.getByText('SHOP'), { duration: 2000 });
  await wait();
  expect(getStacks().tab).toBe('ShopHome');
});

test("the system's back button returns to the previous tabs, and then leaves the app", async () => {
  await openApp();
  await pressTab('DRAWINGS');
  await pressTab('BAG');
  const visited = [];
  for (let press = 0; press < 3; press += 1) {
    await act(pressBack);
    await wait();
    visited.push(getStacks().tab);
  }
  expect(visited).toEqual(['DrawingsHome', 'DiscoverHome', 'DiscoverHome']);
});

test("the bag's badge shows the number of items, and is hidden for an empty bag", async () => {
  const createBag = (itemCount: number) => ({
    cart: { data: { loading: false, value: { id: '1', items: [], itemCount } } },
  });
  const { change } = await openApp(createBag(3));
  expect(screen.getByText('3')).toBeVisible();
  await change(createBag(0));
  await wait(500);
  expect(screen.queryByText('0')).toBeNull();
  expect(screen.queryByText('3')).toBeNull();
});

const defaultState = { aboveBar: { paddingBottom: 50 }, isBarVisible: true, isInStore: false };
type State = { name: string; params?: object; isBarVisible?: boolean; isInStore?: boolean };

test.each<[string, State, string, string, number]>([
  ['the Discover feed', { name: 'DiscoverHome' }, 'transparent', darkMode.white, 0],
  [
    'the Discover feed in a store',
    { name: 'DiscoverHome', isInStore: true },
    lightMode.white,
    lightMode.textPrimary,
    0,
  ],
  [
    'the For You feed',
    { name: 'DiscoverHome', params: { initialTabIndex: 1 } },
    lightMode.white,
    lightMode.textPrimary,
    50,
  ],
  ['a dark screen', { name: 'AccountHome' }, darkMode.systemBackgroundPrimary, darkMode.white, 50],
  [
    'a dark screen in a store',
    { name: 'AccountHome', isInStore: true },
    lightMode.white,
    lightMode.textPrimary,
    50,
  ],
  ['a product', { name: 'ShopPDP' }, lightMode.white, lightMode.textPrimary, 0],
  [
    'a screen without it',
    { name: 'ShopHome', isBarVisible: false },
    lightMode.white,
    lightMode.textPrimary,
    0,
  ],
  ['an unknown screen', { name: '' }, lightMode.white, lightMode.textPrimary, 50],
])('the tab bar over %s', (_name, { name, params, ...state }, backgroundColor, tint, paddingBottom) => {
  const route = { name, params };
  expect(getTabOptions({ ...defaultState, ownScreen: route, visibleScreen: route, ...state })).toMatchObject({
    sceneStyle: { paddingBottom },
    tabBarActiveTintColor: tint,
    tabBarStyle: { backgroundColor },
  });
});
