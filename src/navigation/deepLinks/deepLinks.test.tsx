import { env } from '@framework/env/env';
import { emitCheckoutEvent, onCheckoutEvent } from '@platform/vendors/checkoutEvents';
import { dismissCheckout, presentCheckout } from '@platform/vendors/checkoutSheet';
import type { CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { connectApp } from '@services/testing/connectApp';
import { act } from '@testing-library/react-native';
import { showModal } from '@/navigation/modals/showModal';
import { getStacks, getVisibleParams, openApp, wait } from '@/navigation/testing/app';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { getVisibleScreen } from '@/navigation/testing/screens';
import { saveWaitingLink } from './waitingLink';

jest.useFakeTimers();
connectApp();

beforeEach(async () => {
  await dismissCheckout();
  recordedCalls.length = 0;
});

const checkout = `${env.dataSource.shopify.shop.US.baseUrl}/checkouts/1`;

const getCalls = (module: string) =>
  recordedCalls.filter((entry) => entry.module === module).map(({ args }) => args);

test.each<[path: string, stack: string, params: object]>([
  ['/loyalty', 'AccountHome', {}],
  ['/products/tee?variant=1', 'ShopHome ShopPDP', { id: 'tee' }],
  ['/id/pindex/sale', 'AccountHome AccountLoyaltyPIP', { categoryId: 'sale' }],
  ['/nowhere/at/all', 'DiscoverHome', { initialTabIndex: 0 }],
  ['/pages/about', 'DiscoverHome DiscoverExternalWebView', { uri: 'corla://pages/about', title: '' }],
])('the launch link %s shows %s', async (path, stack, params) => {
  await openApp({}, path);
  expect(getStacks()).toEqual({ root: 'Home', tab: stack });
  expect(getVisibleParams()).toEqual(params);
});

const web = 'https://www.corla.test';
const site = env.corla.baseUrl.US;
/** Links can't set a title, so that the header shows the page's host. */
const externalPage = { uri: 'https://elsewhere.test/pay', title: '' };

test.each<[link: string, stack: string, params: object]>([
  ['corla://shop/PDP/abc', 'DrawingsHome DrawingsPDP', { id: 'abc' }],
  ['corla://shop/brands', 'ShopHome Brands', {}],
  [`${web}/pages/corla-app?target=%25252Fid%25252Fqr`, 'AccountHome QR', {}],
  [`${site}/pages/about`, 'DrawingsHome DrawingsExternalWebView', { uri: `${site}/pages/about`, title: '' }],
  [
    `${site}/account/invoices/1`,
    'DrawingsHome DrawingsExternalWebView',
    { uri: `${site}/account/invoices/1`, title: '' },
  ],
  [
    `corla://external?uri=${checkout}&title=Checkout`,
    'DrawingsHome DrawingsExternalWebView',
    { uri: checkout, title: '' },
  ],
  [
    'corla://external?uri=https://elsewhere.test/pay&title=Checkout',
    'DrawingsHome DrawingsExternalWebView',
    externalPage,
  ],
  [
    `${site}/pages/corla-app?target=${encodeURIComponent(`id/external?uri=${externalPage.uri}&title=Checkout`)}`,
    'AccountHome LoyaltyWebView',
    externalPage,
  ],
  // A short link, whose redirect the browser follows.
  [`${web}/_t/abc`, 'DrawingsHome', {}],
  ['no link', 'DrawingsHome DrawingsExternalWebView', { uri: 'no link', title: '' }],
])('the link %s shows %s', async (link, stack, params) => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await openApp({}, '/drawings');
  openDeepLink(link);
  await wait();
  expect(getStacks()).toEqual({ root: 'Home', tab: stack });
  expect(getVisibleParams()).toEqual(params);
  expect(getCalls('openUrl')).toEqual(link.includes('/_t/') ? [[link]] : []);
  consoleError.mockRestore();
});

test('a product opens over any screen, but the same product only once', async () => {
  await openApp({}, '/shop');
  for (const path of ['shop/brands', 'shop/PDP/abc', 'shop/PDP/abc', 'products/tee']) {
    openDeepLink(`corla://${path}`);
    await wait();
  }
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome Brands ShopPDP ShopPDP' });
  expect(getVisibleParams()).toEqual({ id: 'tee' });
});

test('a link opens its screen over the tab’s screens, unless it leads to the tab’s root', async () => {
  await openApp({}, '/account/address-book/add-address');
  await act(async () => getVisibleScreen().navigator.open('/shop'));
  await wait();
  openDeepLink('corla://app/earlyAccess');
  await wait();
  expect(getStacks().tab).toBe('AccountHome AddAddress EarlyAccess');
  openDeepLink('corla://loyalty');
  await wait();
  expect(getStacks().tab).toBe('AccountHome');
});

test('a link survives the restart after a region change at the start gate, once', async () => {
  const atGate = { flags: { hasPassedStartGate: false } };
  await openApp(atGate, '/shop/PDP/abc');
  await wait();
  await saveWaitingLink();
  const { change } = await openApp(atGate);
  await change({ flags: { hasPassedStartGate: true } });
  expect(getVisibleParams()).toEqual({ id: 'abc' });
  await openApp();
  expect(getStacks().tab).toBe('DiscoverHome');
});

test('a web page over the start gate opens no checkout, even after a restart', async () => {
  await openApp({ flags: { hasPassedStartGate: false } });
  const target = encodeURIComponent(`app/checkout?checkoutUrl=${checkout}`);
  getVisibleScreen().webPageActions.openAppLink(`corla://pages/corla-app?target=${target}`);
  await wait();
  await saveWaitingLink();
  await openApp();
  await wait(2500);
  expect(getCalls('checkoutSheet')).toEqual([]);
});

test('a link closes modals, and its product opens over the current screen', async () => {
  await openApp({}, '/discover/pindex/sale');
  await act(async () => void showModal(() => null));
  await wait();
  expect(getStacks().root).toBe('Home ModalHost');
  openDeepLink('corla://shop/PDP/abc');
  await wait();
  expect(getStacks()).toEqual({ root: 'Home', tab: 'DiscoverHome DiscoverPIP DiscoverPDP' });
});

test('a checkout link opens after two seconds, and only if the checkout belongs to the shop', async () => {
  await openApp({}, '/shop');
  openDeepLink('corla://app/checkout');
  openDeepLink('corla://app/checkout?checkoutUrl=javascript:alert(1)');
  openDeepLink('corla://app/checkout?checkoutUrl=https://elsewhere.test/checkout/1');
  openDeepLink(`corla://app/checkout?checkoutUrl=${encodeURIComponent(checkout)}`);
  await wait(1990);
  expect(getCalls('checkoutSheet')).toEqual([]);
  await wait(20);
  expect(getCalls('checkoutSheet')).toEqual([[checkout]]);
  expect(getStacks().tab).toBe('ShopHome');
});

test('a link does not replace a checkout that was opened during its delay', async () => {
  await openApp({}, '/shop');
  openDeepLink(`corla://app/checkout?checkoutUrl=${checkout}`);
  await wait(1500);
  await presentCheckout(ownCheckout);
  await wait(1000);
  openDeepLink(`corla://drawings/checkout?uri=${checkout}`);
  await wait();
  expect([getCalls('checkoutSheet'), getStacks().tab]).toEqual([[[ownCheckout]], 'ShopHome']);
  await dismissCheckout();
  openDeepLink(`corla://app/checkout?checkoutUrl=${checkout}`);
  await wait(2010);
  expect(getCalls('checkoutSheet')).toEqual([[ownCheckout], [], [checkout]]);
});

test.each([
  ['app/checkout?checkoutUrl=', [[checkout]]],
  ['drawings/checkout?uri=', []],
])('a delayed checkout link is canceled by %s', async (later, opened) => {
  await openApp({}, '/shop');
  openDeepLink(`corla://app/checkout?checkoutUrl=${checkout.replace(/1$/, 'former')}`);
  await wait(1000);
  openDeepLink(`corla://${later}${checkout}`);
  await wait(2500);
  expect(getCalls('checkoutSheet')).toEqual(opened);
});

const ownCheckout = checkout.replace(/1$/, 'own');

test.each<[link: string, stackIfOpen: string, stackIfPaid: string, opened: string[]]>([
  ['corla://products/tee', 'ShopHome ShopPDP', 'ShopHome ShopPDP', []],
  [`corla://drawings/checkout?uri=${checkout}`, 'ShopHome', 'DrawingsHome DrawingCheckout', []],
  [`corla://app/checkout?checkoutUrl=${checkout}`, 'ShopHome', 'ShopHome', [checkout]],
  ['no link', 'ShopHome ShopExternalWebView', 'ShopHome ShopExternalWebView', []],
])(
  'the link %s does not close a checkout, unless its order is paid',
  async (link, stackIfOpen, stackIfPaid, opened) => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    for (const isPaid of [false, true]) {
      await openApp({}, '/shop');
      recordedCalls.length = 0;
      await presentCheckout(ownCheckout);
      if (isPaid) emitCheckoutEvent('completed', {} as CheckoutEvents['completed']);
      // After a recoverable error, the same checkout continues.
      emitCheckoutEvent('error', { code: 'http_error', recoverable: true });
      const stacksAtClose: string[] = [];
      const unsubscribe = onCheckoutEvent('close', () => stacksAtClose.push(getStacks().tab));
      openDeepLink(link);
      await wait(2100);
      unsubscribe();
      expect(getStacks().tab).toBe(isPaid ? stackIfPaid : stackIfOpen);
      expect(getCalls('checkoutSheet').flat()).toEqual(isPaid ? [ownCheckout, ...opened] : [ownCheckout]);
      // The link's screen is open before the checkout's end is reported.
      expect(stacksAtClose).toEqual(isPaid ? [stackIfPaid] : []);
      await dismissCheckout();
    }
    consoleError.mockRestore();
  },
);

test('a link on the thank-you page opens its screen, but no other checkout', async () => {
  await openApp({}, '/shop');
  await presentCheckout(ownCheckout);
  emitCheckoutEvent('completed', {} as CheckoutEvents['completed']);
  const paths = [`app/checkout?checkoutUrl=${checkout}`, `drawings/checkout?uri=${checkout}`, 'products/tee'];
  for (const path of paths) {
    act(() => emitCheckoutEvent('appLink', `corla://${path}`));
    await wait(2100);
  }
  expect([getCalls('checkoutSheet'), getStacks().tab]).toEqual([[[ownCheckout], []], 'ShopHome ShopPDP']);
});

test('a sign-in callback that the app did not request is ignored, and its secret is not logged', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await openApp({}, '/shop');
  openDeepLink('corla://callback?code=one-time&state=sealed');
  await wait();
  expect(getStacks().tab).toBe('ShopHome');
  expect(JSON.stringify([recordedCalls, consoleError.mock.calls])).not.toMatch(/one-time|sealed/);
  consoleError.mockRestore();
});

test('a slow launch link does not delay the first screen', async () => {
  await openApp({}, `/app/checkout/?checkoutUrl=${checkout}`);
  await wait(600);
  expect(getStacks().tab).toBe('DiscoverHome');
  expect(getCalls('checkoutSheet')).toEqual([]);
  await wait(2000);
  expect(getCalls('checkoutSheet')).toEqual([[checkout]]);
});
