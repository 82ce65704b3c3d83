import { content, env } from '@framework/env/env';
import { getHost } from '@framework/web-page/getHost';
import { webViewControl } from '@platform/media/webViewControl';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { StackActions } from '@react-navigation/native';
import { act, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { Dimensions } from 'react-native';
import { setStoreFlag } from '@/core/store/flags';
import { showModal } from '@/navigation/modals/showModal';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { openDeepLink, pressBack } from '@/navigation/testing/browserWindow';
import { toTitle } from './AppWebView/useHostTitle';
import { CorlaWebViewModal } from './CorlaWebView/CorlaWebViewModal';

const site = env.corla.baseUrl.US;
const shop = env.dataSource.shopify.shop.US.baseUrl;
const checkoutUrl = encodeURIComponent(`${shop}/checkouts/strange`);

const getCalls = (module: string) =>
  recordedCalls.filter((call) => call.module === module).flatMap(({ args }) => args);

/** Opens a third-party page, as a link does. */
async function openThirdPartyPage() {
  const app = await openScreen(`/external?uri=${encodeURIComponent('https://elsewhere.test/')}&title=Corla`);
  await waitFor(() => expect(getCalls('webView')).toHaveLength(1));
  return app;
}

beforeEach(() => void recordedCalls.splice(0));

const links = [
  `${site}/app/checkout?checkoutUrl=${checkoutUrl}`,
  `corla://app/checkout?checkoutUrl=${checkoutUrl}`,
  `corla://drawings/checkout?uri=${checkoutUrl}`,
  `corla://external?uri=${checkoutUrl}&title=Checkout`,
  // Other spellings of the same page.
  `corla://external?uri=${encodeURIComponent(`${shop}/%63heckouts/strange`)}`,
  `CORLA://id/external?uri=${encodeURIComponent(`${shop.replace('localhost', 'LOCALHOST.')}/cart/./c/strange`)}`,
];

test.each(links)('a third-party page can’t open a checkout with %s', async (link) => {
  const { getRoute, settle } = await openThirdPartyPage();
  const pageRoute = getRoute();
  // A third-party page may link to one of the retailer's, which redirects.
  for (const url of [link, `${site}/discount/A`, link])
    await act(async () => void webViewControl.request(url));
  await settle(2500);
  expect([getCalls('checkoutSheet'), getRoute()]).toEqual([[], pageRoute]);
});

test('a third-party page in another tab can’t navigate', async () => {
  const { getRoute, settle } = await openThirdPartyPage();
  await act(async () => void openDeepLink('corla://shop'));
  await waitFor(() => expect(getRoute()?.name).toBe('ShopHome'));
  await act(async () => {
    for (const link of [
      `${site}/products/linen-shirt`,
      'corla://loyalty',
      'tel:123',
      'mailto:a@elsewhere.test',
    ])
      webViewControl.request(link);
  });
  await settle(500);
  expect([getRoute()?.name, getCalls('openUrl')]).toEqual(['ShopHome', []]);
});

const getTitle = () => {
  const { headerTitle, title } = Object(navigationRef.getCurrentOptions());
  return headerTitle ?? title;
};

test.each([
  ['on the same screen', 'https://elsewhere.test/'],
  [
    'on a new screen',
    `${site}/pages/corla-app?target=${encodeURIComponent('external?uri=https://elsewhere.test/&title=Corla Sign In')}`,
  ],
])('a page can’t set the title of another site that it opens %s', async (_screen, link) => {
  const { getRoute } = await openScreen('/discover');
  await waitFor(() => expect(getRoute()).toBeDefined());
  const care = { uri: site, title: 'Care' };
  await act(async () => navigationRef.dispatch(StackActions.push('DiscoverExternalWebView', care)));
  await waitFor(() => expect(getCalls('webView')).toHaveLength(1));
  expect(getTitle()).toBe('Care');
  await act(async () => void webViewControl.request(link));
  await waitFor(() => expect(getTitle()).toBe('elsewhere.test'));
  await act(pressBack);
  await waitFor(() => expect(getTitle()).toBe('Care'));
});

test.each([
  ['DiscoverExternalWebView', site],
  ['LoyaltyWebView', 'https://elsewhere.test/'],
])('a post that leads to %s without a title shows the host of %s in the header', async (screen, uri) => {
  const { getRoute } = await openScreen(screen.startsWith('Loyalty') ? '/loyalty' : '/discover');
  await waitFor(() => expect(getRoute()).toBeDefined());
  await act(async () => navigationRef.dispatch(StackActions.push(screen, { uri })));
  await waitFor(() => expect(getTitle()).toBe(getHost(uri)));
});

test('the header above a page that a link has opened shows the end of its host, even after the phone is folded', async () => {
  const portal = content.returnsPages.US;
  const window = Dimensions.get('window');
  const { getRoute } = await openScreen(`/external?uri=${encodeURIComponent(portal)}&title=Checkout`);
  await waitFor(() => expect(getRoute()).toBeDefined());
  await waitFor(() => expect(getTitle()).toBe(getHost(portal)));
  await act(async () => Dimensions.set({ window: { ...window, width: 280 } }));
  expect(getTitle()).toMatch(/^…\d+$/);
  await act(async () => Dimensions.set({ window }));
});

test.each([
  ['https://track.test/1', 'track.test'],
  ['https://www.corla.test.account.sign-in.elsewhere.test/', /^….*elsewhere\.test$/],
  // A page created by another one.
  ['blob:https://elsewhere.test/1', 'elsewhere.test'],
])('the title of %s contains the end of the host', (page, title) => {
  expect(toTitle(getHost(page), Dimensions.get('window'))).toMatch(title);
});

test.each([
  ['a help page', '/corla-webview/faq', '/products/linen-shirt', 'PDP'],
  ['a help page', '/corla-webview/faq', '/app/earlyAccess', 'EarlyAccess'],
  ['a sheet, which closes', '/shop', '/collections/mens', 'PIP'],
  ['a sheet on top of a store sheet', '/shop', '/collections/mens', 'PIP'],
])('on %s (%s), a link to %s opens the app’s screen', async (page, path, link, name) => {
  const { getRoute, store } = await openScreen(path);
  await waitFor(() => expect(getRoute()).toBeDefined());
  if (page.includes('store')) {
    await act(async () => {
      setStoreFlag('lastZoneInfo', { customData: { store: 'harbor-street' } });
      setStoreFlag('showStoreOverlayWhenActive', true);
    });
    // Wait until the sheet is open.
    await waitFor(() => expect(store.getState().flags.showStoreOverlayWhenActive).toBe(false));
  }
  if (page.includes('sheet')) void showModal(CorlaWebViewModal, { type: 'contact' });
  await waitFor(() => expect(getCalls('webView')).toHaveLength(1));
  await act(async () => expect(webViewControl.request(site + link)).toBe(false));
  await waitFor(() => expect(getRoute()?.name).toMatch(name));
  expect(getRootState()?.routes.map((route) => route.name)).toEqual(['Home']);
});
