import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act } from '@testing-library/react-native';
import { remountScreens } from '@/navigation/container/remountScreens';
import { getStacks, getVisibleParams, openApp, wait } from '@/navigation/testing/app';
import { getVisibleScreen } from '@/navigation/testing/screens';
import type { Navigator } from './useNavigator';

jest.useFakeTimers();

type Call = (navigator: Navigator) => void;

const call = async (run: Call) => {
  await act(async () => run(getVisibleScreen().navigator));
  await wait();
};

const sizes = { list: ['S', 'M'] };

test.each<[from: string, method: keyof Navigator, args: unknown[], stack: string, params: object]>([
  // A shared screen opens in the selected tab.
  ['/drawings', 'push', ['/shop/PDP/abc'], 'DrawingsHome DrawingsPDP', { id: 'abc' }],
  ['/shop', 'push', ['CORLA://cart/favorites'], 'ShopHome ShopMyFavorites', {}],
  [
    '/cart',
    'push',
    ['/external?uri=https://a/b?c=1&title='],
    'CartHome CartExternalWebView',
    { uri: 'https://a/b?c=1', title: '' },
  ],
  // Any other screen opens in its own tab.
  ['/shop', 'push', ['/account/app-settings'], 'AccountHome AppSettings', {}],
  ['/shop', 'push', ['/faq'], 'AccountHome CorlaWebView', { type: 'faq' }],
  ['/discover', 'open', ['/shop/brands'], 'ShopHome Brands', {}],
  ['/discover', 'open', ['/shop'], 'ShopHome', {}],
  ['/shop', 'open', ['discover?initialTabIndex=1'], 'DiscoverHome', { initialTabIndex: '1' }],
  // A tab has one root, at the bottom of its stack.
  ['/shop/PDP/abc', 'open', ['/shop', { page: 2 }], 'ShopHome', { page: 2 }],
  ['/shop', 'open', ['/account/sign-in'], 'ShopHome', {}],
  // The caller's parameters keep their types.
  [
    '/shop',
    'push',
    ['/shop/PDP/abc?page=1', { page: 2, sizes, note: null }],
    'ShopHome ShopPDP',
    { id: 'abc', page: 2, sizes, note: null },
  ],
  ['/shop', 'push', ['/shop/brands', ['x']], 'ShopHome Brands', {}],
  ['/shop/PDP/abc', 'replace', ['/cart/PDP/xyz'], 'ShopHome ShopPDP', { id: 'xyz' }],
  ['/shop/PDP/abc', 'pop', [], 'ShopHome', {}],
  ['/shop', 'pop', [], 'ShopHome', {}],
])('from %s, %s(%j) shows %s', async (from, method, args, stack, params) => {
  await openApp({}, from);
  await call((navigator) => Reflect.apply(navigator[method], undefined, args));
  expect(getStacks()).toEqual({ root: 'Home', tab: stack });
  expect(getVisibleParams()).toEqual(params);
});

test.each(['push', 'open'] as const)('a double tap opens a screen only once: %s', async (method) => {
  await openApp({}, '/shop');
  const { navigator } = getVisibleScreen();
  await act(async () => {
    navigator[method]('/shop/PDP/abc');
    navigator[method]('/shop/PDP/abc');
  });
  await wait();
  for (const path of ['/shop/PDP/abc', '/shop/PDP/xyz']) {
    await act(async () => navigator[method](path));
    await wait();
  }
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome ShopPDP ShopPDP' });
});

test('a late `pop` closes only its own screen', async () => {
  await openApp({}, '/shop/PDP/abc');
  const { navigator: lateNavigator } = getVisibleScreen();
  await call(({ push }) => push('/shop/PDP/xyz'));
  for (const _press of [1, 2]) {
    await act(async () => lateNavigator.pop());
    await wait();
    expect(getStacks().tab).toBe('ShopHome ShopPDP');
    expect(getVisibleParams()).toEqual({ id: 'xyz' });
  }
});

test.each(['push', 'open', 'replace'] as const)(
  "a tab's root closes the screens over it, but only if the tab is selected: %s",
  async (method) => {
    await openApp({}, '/shop/PDP/abc');
    await call((navigator) => navigator[method]('/cart'));
    expect(getStacks().tab).toBe('CartHome');
    await call((navigator) => navigator[method]('/shop'));
    expect(getStacks().tab).toBe('ShopHome ShopPDP');
    await call((navigator) => navigator[method]('/shop'));
    expect(getStacks().tab).toBe('ShopHome');
  },
);

test.each(['push', 'open', 'replace'] as const)('%s opens other URLs outside the app', async (method) => {
  await openApp({}, '/shop');
  recordedCalls.length = 0;
  await call((navigator) => navigator[method](' HTTPS://www.corla.test/a', { b: 1 }));
  await call((navigator) => navigator[method]('mailto:help@corla.test'));
  const opened = recordedCalls.filter(({ module }) => module === 'openUrl').map(({ args }) => args[0]);
  expect(opened).toEqual(['HTTPS://www.corla.test/a?b=1', 'mailto:help@corla.test']);
  expect(getStacks().tab).toBe('ShopHome');
});

test("a screen opens over its tab's root, even before Home has mounted", async () => {
  await openApp({ flags: { hasPassedStartGate: false } });
  expect(getStacks().root).toBe('StartGate');
  await call(({ open }) => open('/shop/brands'));
  expect(getStacks()).toEqual({ root: 'StartGate Home', tab: 'ShopHome Brands' });
});

test("a screen opens in a tab that hasn't been selected since a new language has remounted all screens", async () => {
  await openApp({}, '/id/moment/1');
  await call(({ open }) => open('/shop'));
  await act(async () => remountScreens());
  await wait();
  await call(({ open }) => open('/id/moment/2'));
  expect(getStacks().tab).toBe('AccountHome MomentDetails MomentDetails');
  expect(getVisibleParams()).toEqual({ momentId: '2' });
});
