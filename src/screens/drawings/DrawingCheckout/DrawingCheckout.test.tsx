import { env } from '@framework/env/env';
import { webViewControl } from '@platform/webViewControl';
import { screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getEnteredDrawings } from '@/backend/drawings/enteredDrawings';
import { drawingCheckoutJS } from './drawingCheckoutJS';

test('a checkout that is done makes one entry and closes; the store itself does not open in it', async () => {
  const store = env.dataSource.shopify.drawing.US.baseUrl;
  const page = encodeURIComponent(`${store}/checkouts/1`);
  const { getRoute, settle } = await openScreen(`/drawings/checkout?drawingId=402&uri=${page}`, 'theo');
  await waitFor(() => expect(webViewControl.request(`${store}/checkouts/2`)).toBe(true));
  expect(['/', '/cart', '/cart?a=b'].map((path) => webViewControl.request(store + path))).toEqual([
    false,
    false,
    true,
  ]);
  webViewControl.say('[object HTMLDivElement]');
  await settle();
  expect(getRoute()?.name).toBe('DrawingCheckout');
  await waitFor(() => {
    webViewControl.say('{"checkout_completed":true}');
    expect(getRoute()?.name).toBe('DrawingsHome');
  });
  expect(await getEnteredDrawings()).toMatchObject([{ drawingId: '402' }]);
  screen.unmount();
});

test('the page tells of its order number, whatever else it shows', async () => {
  const told: string[] = [];
  Object.assign(window, { ReactNativeWebView: { postMessage: (text: string) => told.push(text) } });
  document.body.innerHTML = '<div id="new_customer_notification_subscription"></div>';
  // biome-ignore lint/security/noGlobalEval: as the page would.
  globalThis.eval(drawingCheckoutJS);
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(told).toEqual([]);
  document.body.innerHTML += '<span class="os-order-number"></span>';
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(told).toEqual(['[object HTMLSpanElement]']);
});
