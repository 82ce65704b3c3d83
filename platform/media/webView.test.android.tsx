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
