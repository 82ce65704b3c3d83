import { Pressable } from '@platform/controls/pressable';
import { useFrameMessages } from '@platform/media/useFrameMessages';
import { isPageReachable } from '@platform/network/isPageReachable';
import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Modal, StyleSheet, Text, View } from 'react-native';
import { emitCheckoutEvent } from './checkoutEvents';
import type { CheckoutEvents } from './checkoutSheet.types';

type Props = { url: string; onClose: () => void };

type CheckoutMessage = { [E in 'completed' | 'error']: { type: E; details: CheckoutEvents[E] } };

/** The event that a phone reports for an order whose checkout had to be loaded a second time. */
const unknownOrder: CheckoutEvents['completed'] = {
  orderDetails: { id: '', cart: { token: '', lines: [], price: {} } },
};

const isOfType = <E extends keyof CheckoutMessage>(data: unknown, type: E): data is CheckoutMessage[E] =>
  typeof data === 'object' && data !== null && Reflect.get(data, 'type') === type;

/**
 * Shows the checkout's page in a frame, which reports its events by messages. As on a phone, a page that fails is
 * loaded a second time before the checkout fails.
 */
export default function CheckoutDialog({ url, onClose }: Props) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isRetry, setIsRetry] = useState(false);
  const [hasLoaded, setHasLoaded] = useState(false);
  // A ref, since the page's message arrives just before its load event, without a render in between.
  const hasReceivedMessage = useRef(false);

  const retry = () => {
    hasReceivedMessage.current = false;
    setIsRetry(true);
    setHasLoaded(false);
  };
  const fail = () => {
    onClose();
    emitCheckoutEvent('error', { code: 'http_error', recoverable: false });
  };
  const onTimeout = useEffectEvent(fail);
  useEffect(() => {
    if (hasLoaded) return;
    const timer = setTimeout(() => onTimeout(), RESPONSE_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [hasLoaded]);
  const handleLoad = async () => {
    if (hasReceivedMessage.current) return;
    const isReachable = await isPageReachable(url);
    // The shopper may already have closed the checkout.
    if (!frame.current) return;
    if (!isReachable) fail();
    // A page without any message may be the browser's own error page.
    else if (isRetry) setHasLoaded(true);
    else retry();
  };

  useFrameMessages(frame, (data) => {
    hasReceivedMessage.current = true;
    setHasLoaded(true);
    if (isOfType(data, 'completed')) emitCheckoutEvent('completed', isRetry ? unknownOrder : data.details);
    if (!isOfType(data, 'error')) return;
    const recoverable = data.details.recoverable && !isRetry;
    if (recoverable) retry();
    else onClose();
    emitCheckoutEvent('error', { ...data.details, recoverable });
  });

  const close = () => {
    onClose();
    emitCheckoutEvent('close', undefined);
  };
  return (
    <Modal accessibilityLabel="Checkout" animationType="slide" onRequestClose={close}>
      <View style={styles.sheet}>
        <View style={styles.bar}>
          <Text numberOfLines={1} style={styles.address}>
            {url}
          </Text>
          <Pressable accessibilityLabel="Close" onPress={close} role="button" style={styles.button}>
            <Text style={styles.cross}>✕</Text>
          </Pressable>
        </View>
        <View style={styles.page}>
          <iframe
            key={String(isRetry)}
            onLoad={handleLoad}
            ref={frame}
            sandbox="allow-forms allow-scripts allow-same-origin"
            src={url}
            style={{ border: 0, flex: 1 }}
            title="Checkout"
          />
          {!hasLoaded && (
            <View style={styles.loading}>
              <ActivityIndicator color="#141414" />
            </View>
          )}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: '#fff', flex: 1 },
  page: { flex: 1 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#fff',
    justifyContent: 'center',
  },
  bar: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', paddingLeft: 16 },
  address: { color: '#565555', flexShrink: 1, fontSize: 13 },
  button: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  cross: { color: '#141414', fontSize: 16 },
});
