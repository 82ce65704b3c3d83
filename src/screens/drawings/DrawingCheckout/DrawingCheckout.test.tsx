import { env } from '@framework/env/env';
import { webViewControl } from '@platform/media/webViewControl';
import { screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getEnteredDrawings, keepEntryCart } from '@/backend/drawings/enteredDrawings';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { sendLink } from '@/navigation/testing/page';

/** An address at the drawings store, which is known once the services run. */
const at = (path: string) => env.dataSource.shopify.drawing.US.baseUrl + path;

const CHECKOUT = '/cart/c/1?key=secret';

/** Opens a link to an order's page or a checkout. The member has begun one checkout in the app. */
async function openLink(address: string) {
  const app = await openScreen(`/drawings/checkout?drawingId=402&uri=${encodeURIComponent(address)}`, 'theo');
  const { id: voskCustomerId = '' } = (await fetchVoskCustomer()) ?? {};
  await keepEntryCart({ voskCustomerId, drawingId: '402' }, { id: '1', checkoutUrl: at(CHECKOUT) }, null);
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
])('a checkout that says %s that it is done makes one entry and closes', async (_way, finish) => {
  const { getRoute, listEntered } = await openLink(at(CHECKOUT));
  webViewControl.say('[object HTMLDivElement]');
  expect(getRoute()?.name).toBe('DrawingCheckout');
  finish();
  await waitFor(() => expect(getRoute()?.name).toBe('DrawingsHome'));
  await waitFor(async () => expect(await listEntered()).toMatchObject([{ drawingId: '402' }]));
});

test('links of the checkout to the store do not open in it', async () => {
  await openLink(at(CHECKOUT));
  const mayLoad = ['/', '/cart', '/cart?a=b'].map((path) => webViewControl.request(at(path)));
  expect(mayLoad).toEqual([false, false, true]);
});

test('a link to the page of any other order enters no drawing', async () => {
  const { getRoute, listEntered, settle } = await openLink(at('/checkouts/cn/2/thank-you'));
  webViewControl.say('[object HTMLSpanElement]');
  await settle(500);
  expect([await listEntered(), getRoute()?.name]).toEqual([[], 'DrawingCheckout']);
});

test('a link opens a checkout, but not over one that is on show', async () => {
  const { getRoute, settle } = await openScreen('/drawings/checkout?uri=https%3A%2F%2Felsewhere.test%2Fpay');
  await screen.findByText('404 Not Found');
  const follow = async (link: string) => {
    await sendLink(link);
    await settle(500);
    return getRoute()?.params;
  };
  const pay = (key: number) => `corla://drawings/checkout?uri=${encodeURIComponent(at(`/cart/c/${key}`))}`;
  const first = await follow(pay(1));
  expect(first).toMatchObject({ uri: at('/cart/c/1') });
  expect(await follow(pay(2))).toEqual(first);
  expect(await follow(`corla://external?uri=${at('/checkouts/2')}`)).toEqual(first);
  // The checkout is left open in another tab.
  await follow('corla://shop');
  expect(await follow(`corla://external?uri=${at('/checkouts/2')}`)).toMatchObject({
    uri: at('/checkouts/2'),
  });
});
