import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act } from '@testing-library/react-native';
import { showModal } from '@/navigation/modals/showModal';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getStacks, getVisibleParams, openApp, wait } from '@/navigation/testing/app';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { getVisibleScreen } from '@/navigation/testing/screens';

jest.useFakeTimers();

const atGate = { flags: { hasPassedStartGate: false } };
const passed = { flags: { hasPassedStartGate: true } };
const auth = { status: 'authenticated' as const };
const member = (lastName: string) => ({
  auth,
  account: { customer: { id: '1', firstName: 'Ada', lastName } },
});

const getResets = () =>
  recordedCalls.flatMap(({ call, args: [entry] }) =>
    call === 'addBreadcrumb' && JSON.stringify(entry).includes('[AppNavigation] Reset') ? [entry] : [],
  );
beforeEach(() => {
  recordedCalls.length = 0;
});

test('nothing is rendered until the launch has checked whether somebody is signed in', async () => {
  const { change } = await openApp({ auth: { status: 'unknown' } });
  expect(getStacks().root).toBe('');
  await change({ auth: { status: 'unauthenticated' } });
  expect(getStacks()).toEqual({ root: 'Home', tab: 'DiscoverHome' });
});

test('Home opens after the start gate, and stays open after signing out', async () => {
  const { change } = await openApp(atGate);
  expect(getStacks().root).toBe('StartGate');
  await change(passed);
  expect(getStacks().root).toBe('Home');
  expect(getResets()).toMatchObject([
    {
      message: '[AppNavigation] Reset -> Home',
      data: { currentRoute: 'StartGate', hasPassedStartGate: true },
    },
  ]);
  await change(member('Lovelace'));
  await change({
    auth: { status: 'unauthenticated' },
    account: { customer: undefined },
  });
  expect(getStacks().root).toBe('Home');
  expect(getResets()).toHaveLength(1);
});

test('signing out closes all screens except the visible one', async () => {
  const { change } = await openApp(member('Lovelace'));
  const go = async (path: string, method: 'open' | 'push' = 'push') => {
    await act(async () => getVisibleScreen().navigator[method](path));
    await wait();
  };
  const page = `/external?uri=${encodeURIComponent('https://corla.test/returns?email=ada@corla.test')}`;
  await go('/shop', 'open');
  await go(page);
  await go('/loyalty', 'open');
  await go(page);
  await go('/id/offer/abc');
  await change({ auth: { status: 'unauthenticated' } });
  expect(getStacks()).toEqual({ root: 'Home', tab: 'AccountHome Offer' });
  expect(JSON.stringify(getRootState())).not.toContain('returns');
  await go('/shop', 'open');
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome' });
});

test.each([
  [
    'a web page, which closes since it may show an order',
    '/external?uri=https%3A%2F%2Fcorla.test%2Freturns',
    '',
  ],
  ['a web page of the loyalty tab', '/id/external?uri=https%3A%2F%2Fcorla.test%2Freturns', ''],
  ['one of the retailer’s own pages', '/corla-webview/returns-center', ''],
  ['a checkout, which stays open', '/cart/checkout-webview', ' CheckoutWebView'],
])('signing out on %s', async (_case, path, remaining) => {
  const { change } = await openApp(member('Lovelace'));
  await act(async () => getVisibleScreen().navigator.open(path));
  await wait();
  const [root] = getStacks().tab.split(' ');
  expect(getStacks().tab).not.toBe(root);
  await change({ auth: { status: 'unauthenticated' } });
  expect(getStacks()).toEqual({ root: 'Home', tab: `${root}${remaining}` });
});

test('members without a last name see the create-account gate', async () => {
  const { change } = await openApp({ auth, account: { customer: undefined } });
  expect(getStacks().root).toBe('Home');
  await change(member('  '));
  expect(getStacks().root).toBe('CreateAccountGate');
  await change(member('Lovelace'));
  expect(getStacks().root).toBe('Home');
});

test('a link opens directly after the start gate', async () => {
  const { change } = await openApp(atGate, '/shop/PDP/abc');
  expect(getStacks().root).toBe('StartGate');
  const show = jest.spyOn(history, 'replaceState');
  await change(passed);
  expect(new Set(show.mock.calls.map(([, , address]) => address))).toEqual(new Set(['/shop/PDP/abc']));
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome ShopPDP' });
});

test('a second link during the start gate adds no second root screen to its tab', async () => {
  const { change } = await openApp(atGate, '/shop/PDP/abc');
  openDeepLink('corla://shop/brands');
  await change(passed);
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome Brands' });
});

test("a new member who came from a link returns to the link's screen after the gates", async () => {
  const { change } = await openApp(atGate, '/shop/PDP/abc');
  await change({ auth, ...passed });
  await change(member('  '));
  expect(getStacks().root).toBe('CreateAccountGate');
  await change(member('Lovelace'));
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome ShopPDP' });
  expect(getVisibleParams()).toEqual({ id: 'abc' });
});

test.each([
  ['returns to its screen if they are still in its tab', '/id/offer/abc', 'AccountHome Offer'],
  ['starts at Discover if they have left its tab', '/shop/PDP/abc', 'DiscoverHome'],
])('a guest who came from a link and signs in %s', async (_case, path, tab) => {
  const { change } = await openApp({}, path);
  await act(async () => getVisibleScreen().navigator.open('/id/offer/abc'));
  await wait();
  await act(async () => void showModal(() => null));
  await wait();
  expect(getStacks().root).toBe('Home ModalHost');
  await change(member('Lovelace'));
  expect(getStacks()).toEqual({ root: 'Home', tab });
});

test('a customer record that loads late does not close modals or screens', async () => {
  const { change } = await openApp({ auth }, '/shop/PDP/abc');
  await act(async () => void showModal(() => null));
  await wait();
  await change(member('Lovelace'));
  expect(getStacks()).toEqual({ root: 'Home ModalHost', tab: 'ShopHome ShopPDP' });
});

test('the create-account gate waits until an open modal has closed', async () => {
  const { change } = await openApp({ auth });
  await act(async () => void showModal(() => null));
  await wait();
  await change(member('  '));
  expect(getStacks().root).toBe('Home ModalHost');
  await act(async () => navigationRef.goBack());
  await wait();
  expect(getStacks().root).toBe('CreateAccountGate');
});
