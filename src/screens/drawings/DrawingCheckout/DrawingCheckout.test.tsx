import { env } from '@framework/env/env';
import { webViewControl } from '@platform/media/webViewControl';
import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getEnteredDrawings, saveEntryCart } from '@/backend/drawings/enteredDrawings';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { openDeepLink, pressBack } from '@/navigation/testing/browserWindow';

/** Returns a URL of the drawings store, which is known once the services run. */
const getStoreUrl = (path: string) => env.dataSource.shopify.drawing.US.baseUrl + path;

const CHECKOUT = '/cart/c/1?key=secret';

/** Opens a link to a checkout or an order's page. The member has started one checkout in the app. */
async function openLink(url: string) {
  const app = await openScreen(`/drawings/checkout?drawingId=402&uri=${encodeURIComponent(url)}`, 'theo');
  const { id: voskCustomerId = '' } = (await fetchVoskCustomer()) ?? {};
  await saveEntryCart(
    { voskCustomerId, drawingId: '402' },
    { id: '1', checkoutUrl: getStoreUrl(CHECKOUT) },
    null,
  );
  await waitFor(() =>
    webViewControl.navigate({ canGoBack: true, loading: false, url: getStoreUrl('/thanks') }),
  );
  return { ...app, listEntered: () => getEnteredDrawings(voskCustomerId) };
}

test.each([
  ['by an element of its page', () => webViewControl.sendMessage('[object HTMLSpanElement]')],
  ['by a message', () => webViewControl.sendMessage('{"checkout_completed":true}')],
  [
    'by its last page',
    () =>
      webViewControl.navigate({
        canGoBack: true,
        loading: false,
        url: getStoreUrl('/checkouts/cn/1/thank-you'),
      }),
  ],
])('a checkout whose completion is reported %s creates one entry and closes', async (_case, finish) => {
  const { getRoute, listEntered } = await openLink(getStoreUrl(CHECKOUT));
  webViewControl.sendMessage('[object HTMLDivElement]');
  expect(getRoute()?.name).toBe('DrawingCheckout');
  finish();
  await waitFor(() => expect(getRoute()?.name).toBe('DrawingsHome'));
  await waitFor(async () => expect(await listEntered()).toMatchObject([{ drawingId: '402' }]));
});

test('the checkout blocks links to the store’s home page and cart', async () => {
  await openLink(getStoreUrl(CHECKOUT));
  const areAllowed = ['/', '/cart', '/cart?a=b'].map((path) => webViewControl.request(getStoreUrl(path)));
  expect(areAllowed).toEqual([false, false, true]);
});

test('a link to the page of any other order does not enter the drawing', async () => {
  const { getRoute, listEntered, settle } = await openLink(getStoreUrl('/checkouts/cn/2/thank-you'));
  webViewControl.sendMessage('[object HTMLSpanElement]');
  await settle(500);
  expect([await listEntered(), getRoute()?.name]).toEqual([[], 'DrawingCheckout']);
});

test('each payment link opens a new checkout on top, only once, and "back" returns to the previous one', async () => {
  const { getRoute, settle } = await openScreen('/drawings/checkout?uri=https%3A%2F%2Felsewhere.test%2Fpay');
  await screen.findByText('404 Not Found');
  const first = getStoreUrl('/cart/c/1');
  const next = getStoreUrl('/checkouts/2');
  const links = [`drawings/checkout?uri=${first}`, `external?uri=${next}`, `drawings/checkout?uri=${next}`];
  const follow = async (link: string) => {
    openDeepLink(`corla://${link}`);
    await settle(500);
    return getRoute()?.params;
  };
  for (const link of [...links, ...links.slice(-1)])
    expect(await follow(link)).toMatchObject({ uri: link.split('=')[1] });
  for (const [name, uri] of [
    ['DrawingsExternalWebView', next],
    ['DrawingCheckout', first],
  ]) {
    await act(pressBack);
    expect(getRoute()).toMatchObject({ name, params: { uri } });
  }
});
