import { lazy, Suspense, useImperativeHandle, useRef } from 'react';
import type { WebView as NativeWebViewType } from 'react-native-webview';
import type { WebViewProps } from './webView.types';

const NativeWebView = lazy(async () => ({ default: (await import('react-native-webview')).WebView }));

/** Pages of the web within the app. They share their cookies, and open no windows of their own. */
export function WebView({
  address,
  userAgent,
  scriptBeforeContent,
  canPullToRefresh = false,
  showsLoading = true,
  shouldLoad,
  onNavigation,
  onMessage,
  onLoadStart,
  onLoadEnd,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebViewType>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <Suspense>
      <NativeWebView
        injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
        onLoadEnd={onLoadEnd}
        onLoadStart={onLoadStart}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        onNavigationStateChange={onNavigation}
        onShouldStartLoadWithRequest={shouldLoad}
        // The others would be handed to the system before anybody is asked.
        originWhitelist={['*']}
        pullToRefreshEnabled={canPullToRefresh}
        ref={view}
        setSupportMultipleWindows={false}
        sharedCookiesEnabled
        source={{ uri: address }}
        startInLoadingState={showsLoading}
        thirdPartyCookiesEnabled
        userAgent={userAgent}
      />
    </Suspense>
  );
}
