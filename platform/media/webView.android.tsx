import { isWebUrl } from '@platform/network/isWebUrl';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, RefreshControl, StyleSheet, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import NativeModule from 'react-native-webview/lib/NativeRNCWebViewModule';
import type { WebViewProps } from './webView.types';

/** Pauses media with sound. Muted videos continue, because autoplaying ones would not restart. */
const STOP_SOUND =
  "for (const film of document.querySelectorAll('audio, video')) if (!film.muted) film.pause(); true";

/** Returns the id of a requested download, which waits until it is allowed. See the package's patch. */
const getDownloadId = (request: object): unknown => Reflect.get(request, 'download');

/** Returns whether a web view may load a URL. Android also loads "about:" and "blob:" pages. */
const isPageUrl = (url: string): boolean => isWebUrl(url) || /^(about|blob):/i.test(url);

export function WebView({
  url: startUrl,
  headers,
  userAgent,
  scriptBeforeContent,
  scriptAfterLoad,
  isPrivate = false,
  canPullToRefresh = false,
  isInScrollView = false,
  showsLoading = true,
  shouldLoad,
  shouldDownload = async () => false,
  onNavigation,
  onMessage,
  onLoadStart,
  onLoadEnd,
  failure: ErrorView,
  downloadMessages,
  autoplay = false,
  allowFullscreenVideo = true,
  domStorageEnabled = true,
  javaScriptEnabled = true,
  thirdPartyCookiesEnabled = true,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  const [isAtTop, setAtTop] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);
  const currentUrl = useRef(startUrl);
  /** The page that was visible when the web view's process ended. */
  const [lostPage, setLostPage] = useState({ startUrl, url: startUrl, restarts: 0, hasCrashed: false });
  const restart = (hasCrashed = false) =>
    setLostPage({ startUrl, url: currentUrl.current, restarts: lostPage.restarts + 1, hasCrashed });
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  useEffect(() => {
    // Android doesn't pause a page's media when the shopper leaves the app.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') view.current?.injectJavaScript(STOP_SOUND);
    });
    return () => subscription.remove();
  }, []);

  // Covers Android's own error page, which shows the full URL.
  const cover = <View style={styles.cover}>{ErrorView && <ErrorView retry={() => restart()} />}</View>;
  if (lostPage.hasCrashed && lostPage.startUrl === startUrl) return <View style={styles.fill}>{cover}</View>;
  const isRestored = lostPage.startUrl === startUrl && lostPage.url !== startUrl;
  const page = (
    <NativeWebView
      allowsFullscreenVideo={allowFullscreenVideo}
      cacheEnabled={!isPrivate}
      domStorageEnabled={domStorageEnabled}
      downloadingMessage={downloadMessages?.started}
      // Otherwise a page could use the location without a dialog, once the shopper has granted it to the app.
      geolocationEnabled={false}
      // Removes all cookies, but a restored page needs its own.
      incognito={isPrivate && !isRestored}
      injectedJavaScript={scriptAfterLoad}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      javaScriptEnabled={javaScriptEnabled}
      key={lostPage.restarts}
      lackPermissionToDownloadMessage={downloadMessages?.denied}
      mediaPlaybackRequiresUserAction={!autoplay}
      // With the package's patch, the parent scroll view takes over a swipe at the page's end.
      nestedScrollEnabled={isInScrollView}
      // Without this function, the package would log the URL, which may contain a sign-in code.
      onError={() => {}}
      onLoadEnd={() => {
        setRefreshing(false);
        onLoadEnd?.();
      }}
      onLoadStart={({ nativeEvent }) => onLoadStart?.(nativeEvent.url)}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={(navigation) => {
        if (isWebUrl(navigation.url)) currentUrl.current = navigation.url;
        onNavigation?.(navigation);
      }}
      // Android may stop the page's process while another app is in the foreground, which would leave the view empty.
      // The visible page is reloaded, because it may be waiting for the shopper's bank, or for a code from an email.
      onRenderProcessGone={({ nativeEvent: { didCrash } }) => {
        restart(didCrash);
        if (!didCrash) return;
        // The page's history is lost, too, so "back" leaves the screen.
        onNavigation?.({ url: currentUrl.current, canGoBack: false, loading: false });
        onLoadEnd?.();
      }}
      onScroll={
        canPullToRefresh ? ({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y <= 0) : undefined
      }
      // Keeps touches on the page from pressing its parent.
      onStartShouldSetResponder={() => true}
      onShouldStartLoadWithRequest={(request) => {
        const { mainDocumentURL, url } = request;
        // While the first page loads, its redirects count as requests by `startUrl`.
        const pageRequest = { page: mainDocumentURL || startUrl, url };
        const downloadId = getDownloadId(request);
        if (typeof downloadId !== 'number') return shouldLoad?.(pageRequest) !== false && isPageUrl(url);
        shouldDownload(pageRequest).then((isAllowed) =>
          NativeModule.shouldStartLoadWithLockIdentifier(isAllowed, downloadId),
        );
        return false;
      }}
      // URLs that are not whitelisted would open in another app before `shouldLoad` is called.
      originWhitelist={['*']}
      ref={view}
      renderError={() => cover}
      setSupportMultipleWindows={false}
      source={isRestored ? { uri: lostPage.url } : headers ? { uri: startUrl, headers } : { uri: startUrl }}
      startInLoadingState={showsLoading}
      thirdPartyCookiesEnabled={thirdPartyCookiesEnabled}
      userAgent={userAgent}
    />
  );
  if (!canPullToRefresh) return page;
  return (
    <RefreshControl
      enabled={isAtTop}
      onRefresh={() => {
        setRefreshing(true);
        view.current?.reload();
      }}
      refreshing={isRefreshing}
      style={styles.fill}
    >
      {page}
    </RefreshControl>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
});
