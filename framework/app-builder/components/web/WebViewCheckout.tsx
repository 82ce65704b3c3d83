import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { findPageShop } from '@framework/app-builder/loader/pageShop';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { isOrdered } from '@framework/storefront-api/isOrdered';
import { WebView } from '@platform/webView';
import type { WebViewNavigation, WebViewProps } from '@platform/webView.types';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommonProps } from '../commonProps';
import { WebViewError, WebViewLoading } from './WebViewStatus';

type Props = Omit<CommonProps, 'children'> & {
  /** Whose cart is paid for. */
  instanceId?: string;
};

type Checkout = { readonly address: string; readonly contents: string };

/** Where a cart is paid for, and for what: of a total, the shopper may change taxes and delivery while they pay. */
function findCheckout({ items = [], webviewCheckoutUrl: address }: Partial<CommerceCart> = {}) {
  // Any other address could run in the app's own place.
  if (typeof address !== 'string' || !/^https?:\/\//.test(address)) return undefined;
  const lines = items.map(({ id, quantity, totalPrice, variant }) => [id, variant?.id, quantity, totalPrice]);
  return { address, contents: JSON.stringify([address, lines]) };
}

/** The page of the shop where a cart is paid for, once the cart is there. It begins anew when there is something else in it. */
function BaseWebViewCheckout({ instanceId, ...view }: Props) {
  const instance = useCart().getCartInstance(instanceId);
  const fetchCart = useEffectEvent(() => instance?.fetchCart());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each instance is asked for its cart once.
  useEffect(() => fetchCart(), [instance?.id]);

  const { payload, status = 'idle' } = instance?.cart ?? {};
  const [paid, setPaid] = useState<Checkout>();
  // A cart that was paid for has no checkout any more, but its last page stays.
  const checkout = paid && !payload?.items?.length ? paid : findCheckout(payload);
  if (!checkout) return status === 'success' || status === 'failure' ? <WebViewError /> : <WebViewLoading />;
  const follow = ({ loading, url }: WebViewNavigation) => {
    if (loading || !isOrdered(url) || paid?.contents === checkout.contents) return;
    setPaid(checkout);
    findPageShop()?.noteOrder();
  };
  return (
    <View {...view}>
      <Page address={checkout.address} key={checkout.contents} onNavigation={follow} />
    </View>
  );
}

function Page({ address, onNavigation }: Pick<WebViewProps, 'address' | 'onNavigation'>) {
  const [hasLoaded, setLoaded] = useState(false);
  return (
    <>
      <WebView
        address={address}
        onLoadEnd={() => setLoaded(true)}
        onNavigation={onNavigation}
        showsLoading={false}
      />
      {!hasLoaded && (
        <View style={StyleSheet.absoluteFill}>
          <WebViewLoading />
        </View>
      )}
    </>
  );
}

export const WebViewCheckout = bindComponent(BaseWebViewCheckout, {});
