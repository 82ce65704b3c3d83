import { env } from '@framework/env/env';
import { webViewControl } from '@platform/media/webViewControl';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { pressBack } from '@/navigation/testing/browserWindow';

/** Returns the URL of the page that was opened last. */
const getOpenedUrl = () => {
  const opened = recordedCalls.findLast(({ module, call }) => module === 'webView' && call === 'open');
  return JSON.stringify(opened?.args);
};
const waitForPage = (text: string) => waitFor(() => expect(getOpenedUrl()).toContain(text));

beforeEach(() => void recordedCalls.splice(0));

test('a link to another of the retailer’s pages opens that page’s own screen', async () => {
  const { getRoute } = await openScreen('/corla-webview/privacy-statement');
  await waitForPage('/pages/privacy-statement');
  const getPageUrl = (page: string) => `${env.corla.baseUrl.JP}/pages/${page}`;
  await act(async () => {
    expect(webViewControl.request(getPageUrl('privacy-statement'))).toBe(true);
    expect(webViewControl.request('https://elsewhere.test/pages/terms-and-conditions')).toBe(true);
    expect(webViewControl.request(`${getPageUrl('terms-and-conditions')}/#top?from=app`)).toBe(false);
  });
  await waitFor(() => expect(getRoute()).toMatchObject({ params: { type: 'terms-and-conditions' } }));
});

test('a new member who has read the legal pages returns to the form with its input', async () => {
  const { getRoute } = await openScreen('/', 'new');
  fireEvent.changeText(await screen.findByLabelText('FIRST NAME'), 'Ida');
  fireEvent.press(screen.getByRole('link', { name: 'Terms and Conditions' }));
  await waitForPage('/pages/terms-and-conditions');
  await act(async () => {
    // The app's screens would open behind the form.
    expect(webViewControl.request(`${env.corla.baseUrl.US}/products/linen-shirt`)).toBe(true);
    expect(webViewControl.request(`${env.corla.baseUrl.US}/pages/privacy-statement`)).toBe(false);
  });
  await waitForPage('/pages/privacy-statement');
  await waitFor(() =>
    expect(getRoute()).toMatchObject({ name: 'LegalWebView', params: { type: 'privacy-statement' } }),
  );
  await act(pressBack);
  await waitFor(() => expect(getRoute()).toMatchObject({ params: { type: 'terms-and-conditions' } }));
  // Back from the product, and from the terms.
  await act(pressBack);
  await act(pressBack);
  await waitFor(() => expect(getRoute()?.name).toBe('CreateAccountGate'));
  expect(screen.getByLabelText('FIRST NAME')).toHaveProp('value', 'Ida');
});

test('goes back through the visited pages before it leaves the screen', async () => {
  const { getRoute } = await openScreen(
    '/external?uri=https%3A%2F%2Fcorla.test%2Fa%3Fb%3D1&title=Care&size=M',
  );
  await waitForPage('https://corla.test/a?b=1&size=M');
  await act(async () =>
    webViewControl.navigate({ url: 'https://corla.test/b', canGoBack: true, loading: false }),
  );
  await act(pressBack);
  expect(getRoute()?.name).toBe('DiscoverExternalWebView');
  await act(async () =>
    webViewControl.navigate({ url: 'https://corla.test/a', canGoBack: false, loading: false }),
  );
  await act(pressBack);
  expect(getRoute()?.name).toBe('DiscoverHome');
});

test('opens the website’s product links in the app', async () => {
  const site = env.corla.baseUrl.US;
  const { getRoute } = await openScreen(`/external?uri=${encodeURIComponent(site)}`);
  await waitForPage(site);
  await act(async () => {
    expect(webViewControl.request(`${site}/collections/new/products/linen-shirt?size=M`)).toBe(false);
  });
  await waitFor(() =>
    expect(getRoute()).toMatchObject({ name: 'DiscoverPDP', params: { id: 'linen-shirt' } }),
  );
});

test.each([
  ['/shop/PDP/wadden-runner-pine', 'Size Guide'],
  ['/drawingsLaunched/402', 'Size Info'],
])('the size chart of %s loads in its sheet, even from the shop’s own domain', async (path, name) => {
  const { getRoute } = await openScreen(path, 'theo');
  const [link] = await screen.findAllByText(name);
  if (link) fireEvent.press(link);
  await waitForPage('/collections/corla/products/');
  const chart = `${env.corla.baseUrl.US}/collections/corla/products/wadden-runner-pine`;
  await act(async () => expect(webViewControl.request(chart)).toBe(true));
  expect(getRoute()?.name).toMatch(/PDP|DrawingLaunched/);
});

test.each([
  '/external?title=Care',
  '/external?uri=javascript:alert(1)',
  '/corla-webview/unknown',
  '/drawings/checkout?drawingId=402&uri=https%3A%2F%2Felsewhere.test%2Fpay',
])('%s opens "404 Not Found" instead of a web page', async (path) => {
  await openScreen(path);
  await screen.findByText('404 Not Found');
});
