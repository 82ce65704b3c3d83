import { useImperativeHandle, useRef, useState } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { mayLoad } from './mayLoad';
import type { WebViewProps } from './webView.types';

export function WebView({
  address,
  headers,
  userAgent,
  scriptBeforeContent,
  scriptAfterLoad,
  isPrivate = false,
  canPullToRefresh = false,
  showsLoading = true,
  shouldLoad,
  onNavigation,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onFail,
  playsByItself = false,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  const [isAtTop, setAtTop] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);
  const [restarts, setRestarts] = useState(0);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);

  const page = (
    <NativeWebView
      allowsFullscreenVideo
      cacheEnabled={!isPrivate}
      incognito={isPrivate}
      injectedJavaScript={scriptAfterLoad}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      key={restarts}
      mediaPlaybackRequiresUserAction={!playsByItself}
      // By itself it would print the address, which may hold a sign-in's code.
      onError={() => onFail?.()}
      onLoadEnd={() => {
        setRefreshing(false);
        onLoadEnd?.();
      }}
      onLoadStart={onLoadStart}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={onNavigation}
      // Behind other apps the system may take the page's memory; the view would stay empty.
      onRenderProcessGone={({ nativeEvent }) =>
        nativeEvent.didCrash ? onFail?.() : setRestarts(restarts + 1)
      }
      onScroll={
        canPullToRefresh ? ({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y <= 0) : undefined
      }
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url, shouldLoad)}
      // The others would be handed to the system before anybody is asked.
      originWhitelist={['*']}
      ref={view}
      // The system's own page says in the phone's language what went wrong.
      renderError={() => <></>}
      setSupportMultipleWindows={false}
      source={headers ? { uri: address, headers } : { uri: address }}
      startInLoadingState={showsLoading}
      thirdPartyCookiesEnabled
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

const styles = StyleSheet.create({ fill: { flex: 1 } });
