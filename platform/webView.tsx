import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { record } from './recorded';
import { useFrameMessages } from './useFrameMessages';
import type { WebViewProps } from './webView.types';

type Redirect = { type: 'redirect'; url: string };

const isRedirect = (data: unknown): data is Redirect =>
  typeof data === 'object' &&
  data !== null &&
  Reflect.get(data, 'type') === 'redirect' &&
  typeof Reflect.get(data, 'url') === 'string';

/**
 * A frame. Where it goes after its first page, only its pages know: one that leads back to the app says so in a
 * message to the page around it.
 */
export function WebView({
  address,
  userAgent,
  scriptBeforeContent,
  showsLoading = true,
  shouldLoad,
  onNavigation,
  onMessage,
  onLoadStart,
  onLoadEnd,
  ref,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [loaded, setLoaded] = useState<string>();
  // It never says that it can.
  useImperativeHandle(ref, () => ({ goBack: () => {} }), []);

  useEffect(() => {
    // A page can give a frame neither.
    record('webView', 'open', { userAgent, scriptBeforeContent });
  }, [userAgent, scriptBeforeContent]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a start is told once for each address.
  useEffect(() => onLoadStart?.(), [address]);

  useFrameMessages(frame, (data) => {
    if (typeof data === 'string') onMessage?.(data);
    else if (isRedirect(data)) shouldLoad?.({ url: data.url });
  });

  const finishLoad = () => {
    if (loaded !== address) onNavigation?.({ url: address, canGoBack: false, loading: false });
    setLoaded(address);
    onLoadEnd?.();
  };

  return (
    <View style={styles.page}>
      <iframe
        onLoad={finishLoad}
        ref={frame}
        sandbox="allow-forms allow-scripts allow-same-origin"
        src={address}
        style={{ border: 0, flex: 1 }}
        title="Web page"
      />
      {showsLoading && loaded === undefined && (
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
