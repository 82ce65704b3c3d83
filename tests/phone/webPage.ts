import { screen } from '@testing-library/react-native';

/*
 * A fake of the page in a web view. Before it loads a URL, Android requests the app's permission, and loads it if there
 * is no response.
 */

type CallableModule = Record<string, (event: object) => void>;

/** The JavaScript modules that native code can call, by name. */
const callableModules = new Map<string, () => CallableModule>();
Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule: (name: string, open: () => CallableModule) => callableModules.set(name, open),
});

const responses = new Map<number, boolean>();
let requestCount = 0;

export const RNCWebViewModule = {
  isFileUploadSupported: async () => true,
  shouldStartLoadWithLockIdentifier: (mayLoad: boolean, request: number) => responses.set(request, mayLoad),
};

const getView = () => screen.UNSAFE_getByType('RNCWebView' as never).props;

function sendRequest(request: object): void {
  const { messagingModuleName, newSource } = getView();
  const nativeEvent = { mainDocumentURL: newSource.uri, loading: false, canGoBack: false, ...request };
  const callableModule = callableModules.get('RNCWebViewMessagingModule')?.();
  callableModule?.onShouldStartLoadWithRequest?.({ messagingModuleName, nativeEvent });
}

function mayLoad(request: object): boolean {
  requestCount += 1;
  sendRequest({ lockIdentifier: requestCount, ...request });
  return responses.get(requestCount) ?? true;
}

/** Returns whether the page may load a URL. */
export const canFollow = (url: string): boolean => mayLoad({ url });

/**
 * Returns whether the view's own URL may redirect to another one. Android reports no page before the first one has
 * loaded.
 */
export const canRedirect = (url: string): boolean => mayLoad({ url, mainDocumentURL: null });

/** Returns whether the page may save a file. Android waits for the response: see the package's patch. */
export async function canSave(url: string): Promise<boolean> {
  requestCount += 1;
  sendRequest({ url, download: -requestCount });
  await new Promise(setImmediate);
  return responses.get(-requestCount) ?? false;
}

/** Simulates that the page has navigated to another one. */
export const navigateTo = (url: string): void =>
  getView().onLoadingFinish({ nativeEvent: { url, loading: false, canGoBack: true } });

/** Simulates a URL that Android can't load, such as one of an unknown scheme. It shows an error page. */
export function failToLoad(url: string): void {
  const nativeEvent = {
    url,
    loading: false,
    canGoBack: false,
    code: -10,
    description: 'ERR_UNKNOWN_URL_SCHEME',
  };
  getView().onLoadingFinish({ nativeEvent });
  getView().onLoadingError({ nativeEvent, persist() {}, isDefaultPrevented: () => false });
}

/** Simulates that Android has stopped the page's process, which leaves the view empty. */
export const killPageProcess = (): void =>
  getView().onRenderProcessGone({ nativeEvent: { didCrash: false } });

export const crashPageProcess = (): void =>
  getView().onRenderProcessGone({ nativeEvent: { didCrash: true } });

export { getView };
