import { readFileSync } from 'node:fs';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { crash, fail, follow, getView, redirect, save, show, takeMemory } from '@tests/phone/webPage';
import { AppState, Text } from 'react-native';
import { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';
import { WebView } from './webView';

const address = 'https://shop.test/cart';

test('a page loads only allowed web URLs, and saves nothing by itself', async () => {
  const requests: object[] = [];
  const shouldLoad = (request: { url: string }) =>
    requests.push(request) > 0 && !request.url.includes('/products/');
  render(<WebView url={address} shouldLoad={shouldLoad} />);
  const links = [
    'https://shop.test/help',
    'https://shop.test/products/tee',
    'tel:123',
    'shop.1.app://callback',
  ];
  expect(links.map(follow)).toEqual([true, false, false, false]);
  expect(redirect('https://pay.test/')).toBe(true);
  expect(requests).toEqual([...links, 'https://pay.test/'].map((url) => ({ page: address, url })));
  expect(await save('https://shop.test/label.pdf')).toBe(false);
  // Unpatched, the package would start every download.
  expect(readPackage('RNCWebViewManagerImpl', 'kt')).toMatch(/askForDownload\([^}]+downloadFile\(/);
});

test('only the first request has the headers, with the app’s own user agent', () => {
  const headers = { 'X-Token': 'secret' };
  render(<WebView url={address} headers={headers} isPrivate userAgent="Browser Corla-App" />);
  expect(getView()).toMatchObject({
    cacheEnabled: false,
    incognito: true,
    newSource: { uri: address, headers: [{ name: 'X-Token', value: 'secret' }] },
    userAgent: 'Browser Corla-App',
  });
});

test('grants a page all permissions that are not disabled', () => {
  render(<WebView url={address} allowFullscreenVideo={false} thirdPartyCookiesEnabled={false} />);
  expect(getView()).toMatchObject({
    allowsFullscreenVideo: false,
    domStorageEnabled: true,
    javaScriptEnabled: true,
    thirdPartyCookiesEnabled: false,
  });
});

test('reports an OAuth callback as a navigation without logging it', () => {
  const printed = jest.spyOn(console, 'warn').mockImplementation();
  const onNavigation = jest.fn();
  render(<WebView url={address} onNavigation={onNavigation} />);
  const callback = 'shop.1.app://callback?code=secret&state=s';
  act(() => fail(callback));
  expect(onNavigation).toHaveBeenCalledWith(expect.objectContaining({ url: callback }));
  expect(printed).not.toHaveBeenCalled();
});

test('reloads a page with its cookies after Android has stopped its process', () => {
  const headers = { 'X-Token': 'secret' };
  render(<WebView url={address} headers={headers} isPrivate />);
  const { messagingModuleName: first } = getView();
  act(takeMemory);
  expect(getView().messagingModuleName).not.toBe(first);
  expect(getView()).toMatchObject({ incognito: true, newSource: { uri: address, headers: [{}] } });
  act(() => show('https://shop.test/code'));
  act(takeMemory);
  expect(getView()).toMatchObject({ incognito: false, newSource: { uri: 'https://shop.test/code' } });
  expect(getView().newSource.headers).toBeUndefined();
});

const Failure = ({ retry }: { retry: () => void }) => <Text onPress={retry}>Retry</Text>;

test.each([
  ['can’t be loaded', () => fail('https://shop.test/code')],
  ['has crashed', crash],
])('a page that %s is opened again by "Retry"', (_reason, happen) => {
  render(<WebView url={address} failure={Failure} />);
  act(() => show('https://shop.test/code'));
  act(happen);
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.queryByText('Retry')).toBeNull();
  expect(getView().newSource).toEqual({ uri: 'https://shop.test/code' });
});

test('"back" leaves a page that has crashed', () => {
  const onNavigation = jest.fn();
  render(<WebView url={address} onNavigation={onNavigation} />);
  act(() => show('https://shop.test/code'));
  act(crash);
  expect(onNavigation).toHaveBeenLastCalledWith(expect.objectContaining({ canGoBack: false }));
});

test('pauses a page’s video when the app goes to the background', () => {
  render(<WebView url={address} />);
  const run = jest.spyOn(Commands, 'injectJavaScript').mockImplementation();
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('background');
  expect(run).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('film.pause()'));
});

const readPackage = (name: string, kind = 'java') =>
  readFileSync(
    `node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/${name}.${kind}`,
    'utf8',
  );

test('a page in a feed scrolls with the finger, and lets the feed scroll at its end', () => {
  render(<WebView url={address} scrollsFirst />);
  expect(getView().nestedScrollEnabled).toBe(true);
  // Unpatched, the package would handle every swipe to its end.
  expect(readPackage('RNCWebView')).toMatch(/onOverScrolled[^}]+stopNestedScroll\(\)/);
});

test('a page can use neither the location nor the camera that the shopper has allowed to the app', () => {
  render(<WebView url={address} />);
  expect(getView().geolocationEnabled).toBe(false);
  // The patched package handles a page's camera permission request by itself.
  const client = readPackage('RNCWebChromeClient');
  expect(client).toContain('void onPermissionRequest(');
  expect(client).not.toMatch(/androidPermission = Manifest/);
});
