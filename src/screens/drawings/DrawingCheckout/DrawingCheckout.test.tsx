import { env } from '@framework/env/env';
import { webViewControl } from '@platform/media/webViewControl';
import { waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getEnteredDrawings } from '@/backend/drawings/enteredDrawings';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';

test('a completed checkout makes one entry and closes, and links to the store do not open in it', async () => {
  const store = env.dataSource.shopify.drawing.US.baseUrl;
  const address = encodeURIComponent(`${store}/checkouts/1`);
  const { getRoute } = await openScreen(`/drawings/checkout?drawingId=402&uri=${address}`, 'theo');
  await waitFor(() => webViewControl.navigate({ canGoBack: true, loading: false, url: `${store}/thanks` }));
  const mayLoad = ['/', '/cart', '/cart?a=b'].map((path) => webViewControl.request(store + path));
  expect(mayLoad).toEqual([false, false, true]);

  webViewControl.say('[object HTMLDivElement]');
  expect(getRoute()?.name).toBe('DrawingCheckout');
  // The customer may not be known yet: then the page says it again.
  await waitFor(() => {
    if (getRoute()?.name === 'DrawingCheckout') {
      webViewControl.say('{"checkout_completed":true}');
      webViewControl.say('[object HTMLSpanElement]');
    }
    expect(getRoute()?.name).toBe('DrawingsHome');
  });
  const { id } = (await fetchVoskCustomer()) ?? {};
  await waitFor(async () => expect(await getEnteredDrawings(id)).toMatchObject([{ drawingId: '402' }]));
});
