import { readFileSync } from 'node:fs';
import { act, render } from '@testing-library/react-native';
import { fail, follow, getView, show, takeMemory } from '@tests/phone/webPage';
import { AppState, Linking } from 'react-native';
import { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';
import { WebView } from './webView';

const address = 'https://shop.test/cart';

test('a page loads only allowed addresses, and those of phones and other apps are opened outside', () => {
  const asked: string[] = [];
  const shouldLoad = ({ url }: { url: string }) => asked.push(url) > 0 && !url.includes('/products/');
  render(<WebView address={address} shouldLoad={shouldLoad} />);
  const links = [
    'https://shop.test/help',
    'https://shop.test/products/tee',
    'tel:123',
    'shop.1.app://callback',
  ];
  expect(links.map(follow)).toEqual([true, false, false, false]);
  expect(asked).toEqual(links);
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['tel:123'], ['shop.1.app://callback']]);
});

test('a link to another app opens the address that it stands for, or else its web page', async () => {
  const opened: string[] = [];
  jest.mocked(Linking.openURL).mockImplementation(async (url) => {
    if (url.startsWith('unknown:')) throw new Error('No Activity found to handle Intent');
    opened.push(url);
  });
  render(<WebView address={address} />);
  const page = 'S.browser_fallback_url=https%3A%2F%2Fmaps.test%2F%3Fto%3Dsoho';
  const links = [
    `intent://maps.test/to?q=1#Intent;scheme=https;package=test.maps;component=test.maps/.Pay;${page};end`,
    `intent:0,0?q=soho#Intent;scheme=geo;end`,
    `intent://to/soho#Intent;scheme=unknown;${page};end`,
    `intent:#Intent;action=test.PAY;S.browser_fallback_url=file%3A%2F%2F%2Fsecret;end`,
    'intent:nothing',
  ];
  expect(links.map(follow)).toEqual(links.map(() => false));
  await new Promise(setImmediate);
  expect(opened).toEqual(['https://maps.test/to?q=1', 'geo:0,0?q=soho', 'https://maps.test/?to=soho']);
});

test('only the first request has the headers, with the app’s own user agent', () => {
  const headers = { 'X-Token': 'secret' };
  render(<WebView address={address} headers={headers} isPrivate userAgent="Browser Corla-App" />);
  expect(getView()).toMatchObject({
    cacheEnabled: false,
    incognito: true,
    newSource: { uri: address, headers: [{ name: 'X-Token', value: 'secret' }] },
    userAgent: 'Browser Corla-App',
  });
});

test('a callback that Android treats as a broken address is reported, and not logged', () => {
  const printed = jest.spyOn(console, 'warn').mockImplementation();
  const onNavigation = jest.fn();
  render(<WebView address={address} onNavigation={onNavigation} />);
  const callback = 'shop.1.app://callback?code=secret&state=s';
  act(() => fail(callback));
  expect(onNavigation).toHaveBeenCalledWith(expect.objectContaining({ url: callback }));
  expect(printed).not.toHaveBeenCalled();
});

test('a page that Android has stopped behind another app is loaded again, with its cookies', () => {
  const headers = { 'X-Token': 'secret' };
  render(<WebView address={address} headers={headers} isPrivate />);
  const { messagingModuleName: first } = getView();
  act(takeMemory);
  expect(getView().messagingModuleName).not.toBe(first);
  expect(getView()).toMatchObject({ incognito: true, newSource: { uri: address, headers: [{}] } });
  act(() => show('https://shop.test/code'));
  act(takeMemory);
  expect(getView()).toMatchObject({ incognito: false, newSource: { uri: 'https://shop.test/code' } });
  expect(getView().newSource.headers).toBeUndefined();
});

test('a page’s film is not heard when the shopper has left the app', () => {
  render(<WebView address={address} />);
  const run = jest.spyOn(Commands, 'injectJavaScript').mockImplementation();
  for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('background');
  expect(run).toHaveBeenCalledWith(expect.anything(), expect.stringContaining('film.pause()'));
});

test('a page gets neither the location nor the camera that the shopper has allowed to the app', () => {
  render(<WebView address={address} />);
  expect(getView().geolocationEnabled).toBe(false);
  // The package answers a page's question for the camera by itself: see its patch.
  const folder = 'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
  const client = readFileSync(`${folder}/RNCWebChromeClient.java`, 'utf8');
  expect(client).toContain('void onPermissionRequest(');
  expect(client).not.toMatch(/androidPermission = Manifest/);
});
