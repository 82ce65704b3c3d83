import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { findPageShop } from '@framework/app-builder/loader/pageShop';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { isOrdered } from '@framework/storefront-api/isOrdered';
import { WebView } from '@platform/media/webView';
import type { WebViewNavigation, WebViewProps } from '@platform/media/webView.types';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommonProps } from '../commonProps';
import { WebViewError, WebViewLoading } from './WebViewStatus';

type Props = Omit<CommonProps, 'children'> & {
  /** The instance of the cart domain whose cart is paid for. */
  instanceId?: string;
};

type Checkout = { readonly address: string; readonly cartId?: string; readonly contents: string };

/**
 * The address at which a cart is paid for, and the cart's contents. The cart's total is left out of these, since the
 * shopper may change taxes and delivery while they pay.
 */
function findCheckout(cart: Partial<CommerceCart> = {}): Checkout | undefined {
  const { id: cartId, items = [], webviewCheckoutUrl: address } = cart;
  // An address of another kind could run code within the app.
  if (typeof address !== 'string' || !/^https?:\/\//.test(address)) return undefined;
  const lines = items.map(({ id, quantity, totalPrice, variant }) => [id, variant?.id, quantity, totalPrice]);
  return { address, cartId, contents: JSON.stringify([address, lines]) };
}

/**
 * Shows the shop's page at which the cart is paid for, once the cart is there. The page is loaded anew when the
 * contents of the cart change.
 */
function BaseWebViewCheckout({ instanceId, ...view }: Props) {
  const instance = useCart().getCartInstance(instanceId);
  const fetchCart = useEffectEvent(() => instance?.fetchCart());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each instance is asked for its cart once.
  useEffect(() => fetchCart(), [instance?.id]);

  const { payload, status = 'idle' } = instance?.cart ?? {};
  const found = findCheckout(payload);
  const [last, setLast] = useState(found);
  const [paid, setPaid] = useState<string>();
  // The cart is gone once it is paid for. The page stays, since it may still have to thank for the order.
  const checkout = found ?? last;
  if (checkout?.contents !== last?.contents) setLast(checkout);
  if (!checkout) return status === 'success' || status === 'failure' ? <WebViewError /> : <WebViewLoading />;
  const follow = ({ loading, url }: WebViewNavigation) => {
    if (loading || !isOrdered(url) || paid === checkout.contents) return;
    setPaid(checkout.contents);
    findPageShop()?.noteOrder(checkout.cartId);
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
