import { readFileSync } from 'node:fs';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  canFollow,
  canRedirect,
  canSave,
  crashPageProcess,
  failToLoad,
  getView,
  killPageProcess,
  navigateTo,
} from '@tests/phone/webPage';
import { AppState, Text } from 'react-native';
import { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';
import { WebView } from './webView';

const pageUrl = 'https://shop.test/cart';

test('a page loads only allowed web URLs, and can’t download files by default', async () => {
  const requests: object[] = [];
  const shouldLoad = (request: { url: string }) =>
    requests.push(request) > 0 && !request.url.includes('/products/');
  render(<WebView url={pageUrl} shouldLoad={shouldLoad} />);
  const links = [
    'https://shop.test/help',
    'https://shop.test/products/tee',
    'tel:123',
    'shop.1.app://callback',
  ];
  expect(links.map(canFollow)).toEqual([true, false, false, false]);
  expect(canRedirect('https://pay.test/')).toBe(true);
  expect(requests).toEqual([...links, 'https://pay.test/'].map((url) => ({ page: pageUrl, url })));
  expect(await canSave('https://shop.test/label.pdf')).toBe(false);
  // Unpatched, the package would start every download.
  expect(readPackage('RNCWebViewManagerImpl', 'kt')).toMatch(/askForDownload\([^}]+downloadFile\(/);
});

test('sends the headers with the first request only, and sets the user agent', () => {
  const headers = { 'X-Token': 'secret' };
  render(<WebView url={pageUrl} headers={headers} isPrivate userAgent="Browser Corla-App" />);
  expect(getView()).toMatchObject({
    cacheEnabled: false,
    incognito: true,
    newSource: { uri: pageUrl, headers: [{ name: 'X-Token', value: 'secret' }] },
    userAgent: 'Browser Corla-App',
  });
});

test('enables all browser features that the caller has not disabled', () => {
  render(<WebView url={pageUrl} allowFullscreenVideo={false} thirdPartyCookiesEnabled={false} />);
  expect(getView()).toMatchObject({
    allowsFullscreenVideo: false,
    domStorageEnabled: true,
    javaScriptEnabled: true,
    thirdPartyCookiesEnabled: false,
  });
});

test('reports an OAuth callback as a navigation without logging it', () => {
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  const onNavigation = jest.fn();
  render(<WebView url={pageUrl} onNavigation={onNavigation} />);
  const callback = 'shop.1.app://callback?code=secret&state=s';
  act(() => failToLoad(callback));
  expect(onNavigation).toHaveBeenCalledWith(expect.objectContaining({ url: callback }));
  expect(consoleWarn).not.toHaveBeenCalled();
});

test('reloads a page with its cookies after Android has stopped its process', () => {
  const headers = { 'X-Token': 'secret' };
  render(<WebView url={pageUrl} headers={headers} isPrivate />);
  const { messagingModuleName: firstView } = getView();
  act(killPageProcess);
  expect(getView().messagingModuleName).not.toBe(firstView);
  expect(getView()).toMatchObject({ incognito: true, newSource: { uri: pageUrl, headers: [{}] } });
  act(() => navigateTo('https://shop.test/code'));
  act(killPageProcess);
  expect(getView()).toMatchObject({ incognito: false, newSource: { uri: 'https://shop.test/code' } });
  expect(getView().newSource.headers).toBeUndefined();
});

const Failure = ({ retry }: { retry: () => void }) => <Text onPress={retry}>Retry</Text>;

test.each([
  ['can’t be loaded', () => failToLoad('https://shop.test/code')],
  ['has crashed', crashPageProcess],
])('"Retry" reloads a page that %s', (_reason, breakPage) => {
  render(<WebView url={pageUrl} failure={Failure} />);
  act(() => navigateTo('https://shop.test/code'));
  act(breakPage);
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.queryByText('Retry')).toBeNull();
  expect(getView().newSource).toEqual({ uri: 'https://shop.test/code' });
});

test('"back" leaves a page that has crashed', () => {
  const onNavigation = jest.fn();
  render(<WebView url={pageUrl} onNavigation={onNavigation} />);
  act(() => navigateTo('https://shop.test/code'));
  act(crashPageProcess);
  expect(onNavigation).toHaveBeenLastCalledWith(expect.objectContaining({ canGoBack: false }));
});

test('pauses a page’s video when the app goes to the background', () => {
  render(<WebView url={pageUrl} />);
  const injectJavaScript = jest.spyOn(Commands, 'injectJavaScript').mockImplementation();
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('background');
  expect(injectJavaScript).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('film.pause()'));
});

const readPackage = (name: string, kind = 'java') =>
  readFileSync(
    `node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/${name}.${kind}`,
    'utf8',
  );

test('a swipe scrolls a page in a feed first, and the feed at the end of the page', () => {
  render(<WebView url={pageUrl} isInScrollView />);
  expect(getView().nestedScrollEnabled).toBe(true);
  // Unpatched, the package would handle every swipe to its end.
  expect(readPackage('RNCWebView')).toMatch(/onOverScrolled[^}]+stopNestedScroll\(\)/);
});

test('a page can’t use the location or the camera, even if the shopper has granted them to the app', () => {
  render(<WebView url={pageUrl} />);
  expect(getView().geolocationEnabled).toBe(false);
  // The patched package handles a page's camera permission request by itself.
  const client = readPackage('RNCWebChromeClient');
  expect(client).toContain('void onPermissionRequest(');
  expect(client).not.toMatch(/androidPermission = Manifest/);
});
