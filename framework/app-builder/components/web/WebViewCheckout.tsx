import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { WebView } from '@platform/webView';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommonProps } from '../commonProps';
import { WebViewError, WebViewLoading } from './WebViewStatus';

type Props = Omit<CommonProps, 'children'> & {
  /** Whose cart is paid for. */
  instanceId?: string;
};

/** The page of the shop where a cart is paid for, once the cart is there. */
function BaseWebViewCheckout({ instanceId, ...view }: Props) {
  const instance = useCart().getCartInstance(instanceId);
  const fetchCart = useEffectEvent(() => instance?.fetchCart());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each instance is asked for its cart once.
  useEffect(() => fetchCart(), [instance?.id]);

  const { payload, status = 'idle' } = instance?.cart ?? {};
  if (status === 'idle' || status === 'loading') return <WebViewLoading />;
  const address: unknown = payload?.webviewCheckoutUrl;
  // Any other address could run in the app's own place.
  const isPage = typeof address === 'string' && /^https?:\/\//.test(address);
  if (status === 'failure' || (status === 'success' && !isPage)) return <WebViewError />;
  return <View {...view}>{isPage && <Page address={address} key={address} />}</View>;
}

function Page({ address }: { address: string }) {
  const [hasLoaded, setLoaded] = useState(false);
  return (
    <>
      <WebView address={address} onLoadEnd={() => setLoaded(true)} showsLoading={false} />
      {!hasLoaded && (
        <View style={StyleSheet.absoluteFill}>
          <WebViewLoading />
        </View>
      )}
    </>
  );
}

export const WebViewCheckout = bindComponent(BaseWebViewCheckout, {});
