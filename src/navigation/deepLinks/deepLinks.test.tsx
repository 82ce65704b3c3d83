import { env } from '@framework/env/env';
import { emitCheckoutEvent, onCheckoutEvent } from '@platform/vendors/checkoutEvents';
import { dismissCheckout, presentCheckout } from '@platform/vendors/checkoutSheet';
import type { CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { recorded } from '@platform/vendors/recorded';
import { act, screen } from '@testing-library/react-native';
import { getShownParams, getStacks, openApp, wait } from '@/navigation/testing/app';
import { openDeepLink } from '@/navigation/testing/page';
import { getShown } from '@/navigation/testing/screens';
import { saveWaitingLink } from './waitingLink';

jest.useFakeTimers();

beforeEach(async () => {
  await dismissCheckout();
  recorded.length = 0;
});

const checkout = `${env.dataSource.shopify.shop.US.baseUrl}/checkouts/1`;

const getCalls = (module: string) =>
  recorded.filter((entry) => entry.module === module).map(({ args }) => args);

test.each<[path: string, stack: string, params: object]>([
  ['/loyalty', 'AccountHome', {}],
  ['/products/tee?variant=1', 'ShopHome ShopPDP', { id: 'tee' }],
  ['/id/pindex/sale', 'AccountHome AccountLoyaltyPIP', { categoryId: 'sale' }],
  ['/nowhere/at/all', 'DiscoverHome', { initialTabIndex: 0 }],
  ['/pages/about', 'DiscoverHome DiscoverExternalWebView', { uri: 'corla://pages/about', title: '' }],
])('the launch link %s shows %s', async (path, stack, params) => {
  await openApp({}, path);
  expect(getStacks()).toEqual({ root: 'Home', tab: stack });
  expect(getShownParams()).toEqual(params);
});

const web = 'https://www.corla.test';
const site = env.corla.baseUrl.US;
/** Without the link's own title: the bar shows the page's host. */
const elsewhere = { uri: 'https://elsewhere.test/pay', title: '' };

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
    elsewhere,
  ],
  [
    `${site}/pages/corla-app?target=${encodeURIComponent(`id/external?uri=${elsewhere.uri}&title=Checkout`)}`,
    'AccountHome LoyaltyWebView',
    elsewhere,
  ],
  [`${web}/_t/abc`, 'DrawingsHome', {}],
  ['no link', 'DrawingsHome DrawingsExternalWebView', { uri: 'no link', title: '' }],
])('the link %s shows %s', async (link, stack, params) => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await openApp({}, '/drawings');
  openDeepLink(link);
  await wait();
  expect(getStacks()).toEqual({ root: 'Home', tab: stack });
  expect(getShownParams()).toEqual(params);
  expect(getCalls('openUrl')).toEqual(link.includes('/_t/') ? [[link]] : []);
  log.mockRestore();
});

test('a product opens over any screen, and twice only if it is another one', async () => {
  await openApp({}, '/shop');
  for (const path of ['shop/brands', 'shop/PDP/abc', 'shop/PDP/abc', 'products/tee']) {
    openDeepLink(`corla://${path}`);
    await wait();
  }
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome Brands ShopPDP ShopPDP' });
  expect(getShownParams()).toEqual({ id: 'tee' });
});

test('a half-filled form stays below a link’s screen, and a link to a tab’s first page shows that', async () => {
  await openApp({}, '/account/address-book/add-address');
  await act(async () => getShown().navigator.open('/shop'));
  await wait();
  openDeepLink('corla://app/earlyAccess');
  await wait();
  expect(getStacks().tab).toBe('AccountHome AddAddress EarlyAccess');
  openDeepLink('corla://loyalty');
  await wait();
  expect(getStacks().tab).toBe('AccountHome');
});

test('a newcomer who selects a region at the gate still gets the product of their link, once', async () => {
  const atGate = { flags: { hasPassedStartGate: false } };
  await openApp(atGate, '/shop/PDP/abc');
  await wait();
  await saveWaitingLink();
  const { change } = await openApp(atGate);
  await change({ flags: { hasPassedStartGate: true } });
  expect(getShownParams()).toEqual({ id: 'abc' });
  await openApp();
  expect(getStacks().tab).toBe('DiscoverHome');
});

test('a web page over the gate opens no checkout, nor does its link after another region is selected', async () => {
  await openApp({ flags: { hasPassedStartGate: false } });
  const target = encodeURIComponent(`app/checkout?checkoutUrl=${checkout}`);
  getShown().pageApp.follow(`corla://pages/corla-app?target=${target}`);
  await wait();
  await saveWaitingLink();
  await openApp();
  await wait(2500);
  expect(getCalls('checkoutSheet')).toEqual([]);
});

test('a link closes the window over a list, and its product opens over the list', async () => {
  await openApp({}, '/discover/pindex/sale');
  await act(async () => void getShown().modals.showModal(() => null));
  await wait();
  expect(getStacks().root).toBe('Home ModalHost');
  openDeepLink('corla://shop/PDP/abc');
  await wait();
  expect(getStacks()).toEqual({ root: 'Home', tab: 'DiscoverHome DiscoverPIP DiscoverPDP' });
});

test('a checkout link presents its checkout after two seconds, and only one of the shop’s own', async () => {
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

test('a link does not replace the checkout that the shopper has opened meanwhile', async () => {
  await openApp({}, '/shop');
  openDeepLink(`corla://app/checkout?checkoutUrl=${checkout}`);
  await wait(1500);
  await presentCheckout(own);
  await wait(1000);
  openDeepLink(`corla://drawings/checkout?uri=${checkout}`);
  await wait();
  expect([getCalls('checkoutSheet'), getStacks().tab]).toEqual([[[own]], 'ShopHome']);
  await dismissCheckout();
  openDeepLink(`corla://app/checkout?checkoutUrl=${checkout}`);
  await wait(2010);
  expect(getCalls('checkoutSheet')).toEqual([[own], [], [checkout]]);
});

test.each([
  ['app/checkout?checkoutUrl=', [[checkout]]],
  ['drawings/checkout?uri=', []],
])('a payment link that waits for its checkout is canceled by %s', async (later, opened) => {
  await openApp({}, '/shop');
  openDeepLink(`corla://app/checkout?checkoutUrl=${checkout.replace(/1$/, 'former')}`);
  await wait(1000);
  openDeepLink(`corla://${later}${checkout}`);
  await wait(2500);
  expect(getCalls('checkoutSheet')).toEqual(opened);
});

const own = checkout.replace(/1$/, 'own');

test.each<[link: string, below: string, instead: string, opened: string[]]>([
  ['corla://products/tee', 'ShopHome ShopPDP', 'ShopHome ShopPDP', []],
  [`corla://drawings/checkout?uri=${checkout}`, 'ShopHome', 'DrawingsHome DrawingCheckout', []],
  [`corla://app/checkout?checkoutUrl=${checkout}`, 'ShopHome', 'ShopHome', [checkout]],
  ['no link', 'ShopHome ShopExternalWebView', 'ShopHome ShopExternalWebView', []],
])(
  'the link %s does not close a checkout, unless its order is paid',
  async (link, below, instead, opened) => {
    const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    for (const isPaid of [false, true]) {
      await openApp({}, '/shop');
      recorded.length = 0;
      await presentCheckout(own);
      if (isPaid) emitCheckoutEvent('completed', {} as CheckoutEvents['completed']);
      // After a recoverable error, the same checkout continues.
      emitCheckoutEvent('error', { code: 'http_error', recoverable: true });
      const ends: string[] = [];
      const stop = onCheckoutEvent('close', () => ends.push(getStacks().tab));
      openDeepLink(link);
      await wait(2100);
      stop();
      expect(getStacks().tab).toBe(isPaid ? instead : below);
      expect(getCalls('checkoutSheet').flat()).toEqual(isPaid ? [own, ...opened] : [own]);
      // The link's screen is open before the checkout's end is reported.
      expect(ends).toEqual(isPaid ? [instead] : []);
      await dismissCheckout();
      screen.unmount();
    }
    log.mockRestore();
  },
);

test('a link on the page of a paid checkout opens its screen, but no other checkout', async () => {
  await openApp({}, '/shop');
  await presentCheckout(own);
  emitCheckoutEvent('completed', {} as CheckoutEvents['completed']);
  const places = [
    `app/checkout?checkoutUrl=${checkout}`,
    `drawings/checkout?uri=${checkout}`,
    'products/tee',
  ];
  for (const place of places) {
    emitCheckoutEvent('ownLink', `corla://${place}`);
    await wait(2100);
  }
  expect([getCalls('checkoutSheet'), getStacks().tab]).toEqual([[[own], []], 'ShopHome ShopPDP']);
});

test('a sign-in that the app did not start changes nothing, and its secret is not logged', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await openApp({}, '/shop');
  openDeepLink('corla://callback?code=one-time&state=sealed');
  await wait();
  expect(getStacks().tab).toBe('ShopHome');
  expect(JSON.stringify([recorded, log.mock.calls])).not.toMatch(/one-time|sealed/);
  log.mockRestore();
});

test('a link that came before there was a listener starts the app', async () => {
  openDeepLink('corla://shop/brands');
  await openApp({}, '/cart');
  expect(getStacks().tab).toBe('ShopHome Brands');
});

test('a slow launch link does not keep the app blank', async () => {
  await openApp({}, `/app/checkout/?checkoutUrl=${checkout}`);
  await wait(600);
  expect(getStacks().tab).toBe('DiscoverHome');
  expect(getCalls('checkoutSheet')).toEqual([]);
  await wait(2000);
  expect(getCalls('checkoutSheet')).toEqual([[checkout]]);
});
