// Provides the `window` that the frame of a web view listens to.
import '@/navigation/testing/browserWindow';
import { provideShop } from '@framework/app-builder/integrations/testing/provideShop';
import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { createObservableValue } from '@framework/state/createExternalState';
import { webViewControl } from '@platform/media/webViewControl';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import Big from 'big.js';
import type { ComponentProps } from 'react';
import { isUrlAllowed } from './allowedUrls';
import { SerializableWebView } from './SerializableWebView';
import { WebViewCheckout } from './WebViewCheckout';

const site = 'https://www.corla.test/help';

test.each([
  [{ targetUrl: `${site}/` }, site, true],
  [{ targetUrl: site }, `${site}/sizes`, true],
  [{ targetUrl: site }, `${site}ful`, false],
  [{ targetUrl: `${site}?in=en#top` }, `${site}?in=en#sizes`, true],
  [{ targetUrl: site }, `${site}?in=en`, false],
  [{ domainWhiteList: [site] }, `${site}#sizes`, true],
  [{}, 'https://elsewhere.test/', true],
  [{ domainWhiteList: ['https://*.corla.test/*'] }, 'https://www.corla.test/?a=1', true],
  [{ domainWhiteList: ['https://*.corla.test/*'] }, 'https://www.corla-test/', false],
  [{ domainWhiteList: ['https://www.corla.test/*'] }, 'https://www.corla.test', true],
  [{ domainWhiteList: ['https://*'] }, `${site}?a=1`, true],
  [{ domainWhiteList: ['https://WWW.corla.test/靴/*'] }, 'https://www.corla.test/%E9%9D%B4/red', true],
  [{ targetUrl: 'https://www.corla.test?utm_source=app' }, 'https://www.corla.test/?utm_source=app', true],
  [{ targetUrl: 'https://Corla.test/our shoes/靴' }, 'https://corla.test/our%20shoes/%E9%9D%B4', true],
  [{ domainWhiteList: ['https://*.test/*/help'] }, `${site}/a/help`, true],
  [{ domainWhiteList: ['https://www.*/help/help'] }, site, false],
  [{ domainWhiteList: [''], targetUrl: site }, site, false],
  [{ domainWhiteList: ['*a*a*a*a*a*a*a*a!'] }, `https://elsewhere.test/${'a'.repeat(200)}`, false],
])('with %j, the URL %s is allowed: %s', (rules, url, allowed) => {
  expect(isUrlAllowed(url, rules)).toBe(allowed);
});

async function openWebView(props: ComponentProps<typeof SerializableWebView>) {
  recordedCalls.splice(0);
  await render(<SerializableWebView {...props} />);
  return {
    follow: (url: string) => act(() => webViewControl.request(url)),
    getCalls: (module: string) =>
      recordedCalls.filter((call) => call.module === module).map(({ args }) => args[0]),
  };
}

test('links to other sites open outside the web view, and those to special URLs don’t open', async () => {
  const done = `${site}/done`;
  const { follow, getCalls } = await openWebView({
    specialUrls: [{ captureUrl: done.replace('www', 'WWW') }],
    targetUrl: site,
  });
  const error = jest.spyOn(console, 'error').mockImplementation();
  const urls = [`${site}/a`, 'https://other.test/', 'mailto:a@corla.test', done, 'javascript:alert(1)'];
  const followed = [];
  for (const url of urls) followed.push(await follow(url));
  expect(followed).toEqual([true, false, false, false, false]);
  expect(getCalls('openUrl')).toEqual(['https://other.test/', 'mailto:a@corla.test']);
  expect(error).toHaveBeenCalledTimes(1);
});

test.each(['javascript:alert(1)', 'http://www.corla.test/', undefined])(
  'a web view never loads %s',
  async (targetUrl) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { getCalls } = await openWebView({ ignoreWebViewRedirects: true, targetUrl });
    expect(getCalls('webView')).toEqual([]);
  },
);

/** A bag that is always ready to be paid for. */
function createBag(payload: object) {
  const cart = createObservableValue({ status: 'success', payload });
  return { cart, prepareCheckout: async () => cart.getState().payload };
}

test.each([
  ['with a page', { webviewCheckoutUrl: 'https://shop.test/pay' }, 'https://shop.test/pay', undefined],
  ['without a page', {}, undefined, 'Error loading content'],
  [
    'with a URL that would run code in the app',
    { webviewCheckoutUrl: 'javascript:pay()' },
    undefined,
    'Error loading content',
  ],
])('the checkout of a cart %s shows that page or an error', async (_case, cart, address, text) => {
  recordedCalls.splice(0);
  await renderPage('cart', { shop: createBag(cart) }, <WebViewCheckout instanceId="shop" />);
  expect(recordedCalls.map(({ args }) => args[0])).toEqual(
    address ? [expect.objectContaining({ address })] : [],
  );
  expect(screen.queryByText(text ?? 'Loading...')).toBeOnTheScreen();
});

test('a page’s script does not run on sign-in hosts, nor anywhere until those hosts are known', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const props = { injectionPayload: 'hideHeader()', targetUrl: site };
  provideShop({ getHostsWithoutPageScripts: async () => ['account.test'] });
  const findScript = async () => {
    const { getCalls } = await openWebView(props);
    const [page] = await waitFor(() => {
      const pages = getCalls('webView');
      expect(pages).toHaveLength(1);
      return pages;
    });
    return Reflect.get(Object(page), 'scriptAfterLoad');
  };
  expect(await findScript()).toMatch(/account.*\n.*hideHeader/);
  provideShop({ getHostsWithoutPageScripts: () => Promise.reject(new Error('No answer')) });
  expect(await findScript()).toBeUndefined();
});

test('the checkout reloads only when the contents of the bag change', async () => {
  const onOrder = jest.fn();
  provideShop({ recordOrder: onOrder });
  const webviewCheckoutUrl = 'https://shop.test/pay';
  const line = { id: 'shoe', quantity: 1, totalPrice: { currencyCode: 'EUR', value: new Big(90) } };
  const bag = createBag({ id: 'bag', items: [line], total: 90, webviewCheckoutUrl });
  recordedCalls.splice(0);
  const countPages = () => recordedCalls.filter(({ module }) => module === 'webView').length;
  await renderPage('cart', { shop: bag }, <WebViewCheckout />);
  const change = async (payload: object) => {
    act(() => bag.cart.setState({ status: 'success', payload }));
    await waitForResponses();
    return countPages();
  };
  expect(countPages()).toBe(1);
  expect(await change({ items: [{ ...line }], total: 99, webviewCheckoutUrl })).toBe(1);
  expect(await change({ id: 'bag', items: [{ ...line, quantity: 2 }], webviewCheckoutUrl })).toBe(2);
  // The shop may delete the bag before it confirms the order.
  expect(await change({})).toBe(2);
  const thanks = { canGoBack: true, url: 'https://shop.test/checkouts/1/thank_you' };
  await act(() => webViewControl.navigate({ ...thanks, loading: false }));
  await act(() => webViewControl.navigate({ ...thanks, loading: false }));
  expect(onOrder.mock.calls).toEqual([['bag']]);
  expect(await change({ items: [line], webviewCheckoutUrl })).toBe(3);
});

test('shows why the shop refused a checkout, and opens it with the next press', async () => {
  recordedCalls.splice(0);
  const cart = { items: [], webviewCheckoutUrl: 'https://shop.test/pay' };
  const refusal = { errors: [{ message: 'Your bag has changed.' }] };
  const prepareCheckout = jest.fn(async () => cart).mockRejectedValueOnce(refusal);
  await renderPage('cart', { shop: { ...createBag(cart), prepareCheckout } }, <WebViewCheckout />);
  expect(screen.getByText('Your bag has changed.')).toBeOnTheScreen();
  expect(recordedCalls).toEqual([]);
  await pressButton('Try again');
  expect(recordedCalls).toMatchObject([{ module: 'webView', args: [{ address: cart.webviewCheckoutUrl }] }]);
});

test('the checkout stays in its loading state without a shop', async () => {
  await render(<WebViewCheckout instanceId="shop" />);
  expect(screen.getByText('Loading...')).toBeOnTheScreen();
});
