// A window for the frame to listen to.
import '@/navigation/testing/page';
import { renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { StoreProvider } from '@framework/app-builder/store/hooks';
import { Store } from '@framework/app-builder/store/Store';
import { recorded } from '@platform/recorded';
import { webViewControl } from '@platform/webViewControl';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { isAllowed } from './allowedAddresses';
import { SerializableWebView } from './SerializableWebView';
import { WebViewCheckout } from './WebViewCheckout';

const site = 'https://www.corla.test/help';

test.each([
  [{ targetUrl: `${site}/` }, site, true],
  [{ targetUrl: site }, `${site}/sizes`, true],
  [{ targetUrl: site }, `${site}ful`, false],
  [{}, 'https://elsewhere.test/', true],
  [{ domainWhiteList: ['https://*.corla.test/*'] }, 'https://www.corla.test/?a=1', true],
  [{ domainWhiteList: ['https://*.corla.test/*'] }, 'https://www.corla-test/', false],
  [{ domainWhiteList: ['https://www.corla.test/*'] }, 'https://www.corla.test', false],
  [{ domainWhiteList: [''], targetUrl: site }, site, false],
])('under %j, %s is allowed: %s', (rules, address, allowed) => {
  expect(isAllowed(address, rules)).toBe(allowed);
});

async function open(props: ComponentProps<typeof SerializableWebView>) {
  recorded.splice(0);
  const store = new Store({});
  const routes: unknown[] = [];
  store.registerHandler(({ payload }) => void routes.push(payload));
  await render(
    <StoreProvider store={store}>
      <SerializableWebView {...props} />
    </StoreProvider>,
  );
  return {
    follow: (url: string) => act(() => webViewControl.request(url)),
    getCalls: (module: string) =>
      recorded.filter((told) => told.module === module).map(({ args }) => args[0]),
    routes,
  };
}

test('pages lead as far as they are allowed; special ones lead on in the app', async () => {
  const done = `${site}/done`;
  const { follow, getCalls, routes } = await open({
    specialUrls: [{ captureUrl: done, redirectUrl: '/thanks' }],
    targetUrl: site,
  });
  const error = jest.spyOn(console, 'error').mockImplementation();
  const addresses = [`${site}/a`, 'https://other.test/', 'mailto:a@corla.test', done, 'javascript:alert(1)'];
  const followed = [];
  for (const address of addresses) followed.push(await follow(address));
  expect(followed).toEqual([true, false, false, false, false]);
  expect(getCalls('openUrl')).toEqual(['https://other.test/', 'mailto:a@corla.test']);
  expect(error).toHaveBeenCalledTimes(1);
  expect(routes).toEqual(['/thanks']);
});

test.each(['javascript:alert(1)', 'http://www.corla.test/', undefined])(
  'a frame is never given %s',
  async (targetUrl) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { getCalls } = await open({ ignoreWebViewRedirects: true, targetUrl });
    expect(getCalls('webView')).toEqual([]);
  },
);

test.each([
  ['has a page', { webviewCheckoutUrl: 'https://shop.test/pay' }, 'https://shop.test/pay', undefined],
  ['has none', {}, undefined, 'Error loading content'],
  [
    'has one that would run in the app',
    { webviewCheckoutUrl: 'javascript:pay()' },
    undefined,
    'Error loading content',
  ],
])('the checkout of a cart that %s', async (_case, cart, address, text) => {
  recorded.splice(0);
  const fetchCart = jest.fn(async () => cart);
  await renderPage('cart', { shop: { fetchCart } }, <WebViewCheckout instanceId="shop" />);
  expect(recorded.map(({ args }) => args[0])).toEqual(address ? [expect.objectContaining({ address })] : []);
  expect(screen.queryByText(text ?? 'Loading...')).toBeOnTheScreen();
  expect(fetchCart).toHaveBeenCalledTimes(1);
});

test('a page without a shop goes on loading', async () => {
  await render(<WebViewCheckout instanceId="shop" />);
  expect(screen.getByText('Loading...')).toBeOnTheScreen();
});
