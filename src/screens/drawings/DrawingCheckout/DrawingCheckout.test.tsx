import { env } from '@framework/env/env';
import { webViewControl } from '@platform/media/webViewControl';
import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getEnteredDrawings, saveEntryCart } from '@/backend/drawings/enteredDrawings';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { openDeepLink, pressBack } from '@/navigation/testing/page';

/** Returns a URL of the drawings store, which is known once the services run. */
const at = (path: string) => env.dataSource.shopify.drawing.US.baseUrl + path;

const CHECKOUT = '/cart/c/1?key=secret';

/** Opens a link to a checkout or an order's page. The member has started one checkout in the app. */
async function openLink(url: string) {
  const app = await openScreen(`/drawings/checkout?drawingId=402&uri=${encodeURIComponent(url)}`, 'theo');
  const { id: voskCustomerId = '' } = (await fetchVoskCustomer()) ?? {};
  await saveEntryCart({ voskCustomerId, drawingId: '402' }, { id: '1', checkoutUrl: at(CHECKOUT) }, null);
  await waitFor(() => webViewControl.navigate({ canGoBack: true, loading: false, url: at('/thanks') }));
  return { ...app, listEntered: () => getEnteredDrawings(voskCustomerId) };
}

test.each([
  ['by an element of its page', () => webViewControl.say('[object HTMLSpanElement]')],
  ['by a message', () => webViewControl.say('{"checkout_completed":true}')],
  [
    'by its last page',
    () => webViewControl.navigate({ canGoBack: true, loading: false, url: at('/checkouts/cn/1/thank-you') }),
  ],
])('a checkout that reports %s that it is complete makes one entry and closes', async (_way, finish) => {
  const { getRoute, listEntered } = await openLink(at(CHECKOUT));
  webViewControl.say('[object HTMLDivElement]');
  expect(getRoute()?.name).toBe('DrawingCheckout');
  finish();
  await waitFor(() => expect(getRoute()?.name).toBe('DrawingsHome'));
  await waitFor(async () => expect(await listEntered()).toMatchObject([{ drawingId: '402' }]));
});

test('links from the checkout to the store do not open in it', async () => {
  await openLink(at(CHECKOUT));
  const mayLoad = ['/', '/cart', '/cart?a=b'].map((path) => webViewControl.request(at(path)));
  expect(mayLoad).toEqual([false, false, true]);
});

test('a link to the page of any other order does not enter the drawing', async () => {
  const { getRoute, listEntered, settle } = await openLink(at('/checkouts/cn/2/thank-you'));
  webViewControl.say('[object HTMLSpanElement]');
  await settle(500);
  expect([await listEntered(), getRoute()?.name]).toEqual([[], 'DrawingCheckout']);
});

test('each payment link opens its checkout over the last one, only once, and "back" returns there', async () => {
  const { getRoute, settle } = await openScreen('/drawings/checkout?uri=https%3A%2F%2Felsewhere.test%2Fpay');
  await screen.findByText('404 Not Found');
  const first = at('/cart/c/1');
  const next = at('/checkouts/2');
  const links = [`drawings/checkout?uri=${first}`, `external?uri=${next}`, `drawings/checkout?uri=${next}`];
  const follow = async (link: string) => {
    await openDeepLink(`corla://${link}`);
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
