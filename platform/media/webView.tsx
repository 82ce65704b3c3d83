import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { recordCall } from '@platform/vendors/recordedCalls';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useFramePage } from './useFramePage';
import type { WebViewProps } from './webView.types';

/**
 * A web view for browsers, in a frame. Pages of the app and of the local services report their navigation and run the
 * given scripts: see `services/core/framePage.ts`. Other pages are only displayed.
 */
export function WebView({ ref, ...props }: WebViewProps) {
  const { url, headers, isPrivate, scriptAfterLoad, scriptBeforeContent, userAgent } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [hasLoaded, setLoaded] = useState(false);
  const page = useFramePage(frame, props);
  useImperativeHandle(ref, () => ({ goBack: page.goBack }));

  useEffect(() => {
    // Only recorded, since a frame can't have headers or a user agent, and shares the browser's cookies.
    recordCall('webView', 'open', {
      address: url,
      headers,
      isPrivate,
      scriptAfterLoad,
      scriptBeforeContent,
      userAgent,
    });
  }, [url, headers, isPrivate, scriptAfterLoad, scriptBeforeContent, userAgent]);

  return (
    <View style={styles.page}>
      <iframe
        allow={props.autoplay ? 'autoplay' : undefined}
        allowFullScreen={props.allowFullscreenVideo ?? true}
        // The frame's name is all that a page can read before it has received a message.
        name={JSON.stringify({ scriptAfterLoad, scriptBeforeContent })}
        onLoad={() => {
          setLoaded(true);
          page.finishLoad();
        }}
        ref={frame}
        sandbox={`allow-forms allow-same-origin ${props.javaScriptEnabled === false ? '' : 'allow-scripts'}`}
        src={toLocalServiceUrl(url)}
        style={{ border: 0, flex: 1 }}
        title="Web page"
        // All cookies of a frame count as third-party cookies.
        {...(props.thirdPartyCookiesEnabled === false && { credentialless: '' })}
      />
      {props.showsLoading !== false && !hasLoaded && (
        <View style={styles.loading}>
          <ActivityIndicator />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
