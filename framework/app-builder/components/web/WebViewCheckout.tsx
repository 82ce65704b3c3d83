import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import {
  type Cart,
  type CartInstance,
  useCartState,
} from '@framework/app-builder/integrations/createCartInstance';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { useInstance } from '@framework/app-builder/store/pageStore';
import type { CommerceCart } from '@framework/shop-records/CommerceProduct';
import { isOrderConfirmation } from '@framework/storefront-api/isOrderConfirmation';
import { WebPage } from '@framework/web-page/WebPage';
import type { WebViewNavigation, WebViewProps } from '@platform/media/webView.types';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommonProps } from '../commonProps';
import { WebViewError, WebViewFailure, WebViewLoading } from './WebViewStatus';

type Props = Omit<CommonProps, 'children'> & {
  /** The instance of the cart domain whose cart is checked out. */
  instanceId?: string;
};

type Checkout = { readonly url: string; readonly cartId?: string; readonly contents: string };

/**
 * Returns the checkout URL of a cart, and the cart's contents. These exclude the total, since the shopper may change
 * taxes and delivery during the checkout.
 */
function findCheckout(cart: Partial<CommerceCart> = {}): Checkout | undefined {
  const { id: cartId, items = [], webviewCheckoutUrl: url } = cart;
  // Other schemes could run code in the app.
  if (typeof url !== 'string' || !/^https?:\/\//.test(url)) return undefined;
  const lines = items.map(({ id, quantity, totalPrice, variant }) => [id, variant?.id, quantity, totalPrice]);
  return { url, cartId, contents: JSON.stringify([url, lines]) };
}

/**
 * Prepares the checkout of a cart that is not empty, and again when its contents change. After a failure, only the
 * shopper can retry: the error may be a reason not to pay.
 */
function usePreparedCheckout(cart: Cart, { checkout, prepareCheckout }: Partial<CartInstance> = {}) {
  const currentContents = findCheckout(cart)?.contents;
  const prepared = findCheckout(checkout?.payload);
  const prepareIfChanged = useEffectEvent((contents?: string, preparedContents?: string) => {
    const isSettled = checkout?.status === 'idle' || checkout?.status === 'success';
    if (contents && isSettled && contents !== preparedContents) prepareCheckout?.();
  });
  useEffect(
    () => prepareIfChanged(currentContents, prepared?.contents),
    [currentContents, prepared?.contents],
  );
  return { failure: checkout?.status === 'failure' ? String(checkout.failure) : undefined, prepared };
}

/**
 * Shows the shop's checkout page once the cart has loaded. The page is reloaded when the contents of the cart change.
 */
function BaseWebViewCheckout({ instanceId, ...view }: Props) {
  const instance = useInstance('cart', instanceId);
  const { payload, status } = useCartState(instance);
  const { failure, prepared } = usePreparedCheckout(payload, instance);
  const [paidContents, setPaidContents] = useState<string>();
  if (failure) return <WebViewError reason={failure} retry={instance?.prepareCheckout} />;
  if (!prepared) {
    const isEmpty = status === 'failure' || (status === 'success' && !findCheckout(payload));
    return instance && isEmpty ? <WebViewError /> : <WebViewLoading />;
  }
  const handleNavigation = ({ loading, url }: WebViewNavigation) => {
    if (loading || !isOrderConfirmation(url) || paidContents === prepared.contents) return;
    setPaidContents(prepared.contents);
    findShopForPages()?.recordOrder(prepared.cartId);
  };
  return (
    <View {...view}>
      <CheckoutPage url={prepared.url} key={prepared.contents} onNavigation={handleNavigation} />
    </View>
  );
}

function CheckoutPage({ url, onNavigation }: Pick<WebViewProps, 'url' | 'onNavigation'>) {
  const [hasLoaded, setLoaded] = useState(false);
  return (
    <>
      <WebPage
        url={url}
        failure={WebViewFailure}
        keepsAppLinksInPage
        onLoadEnd={() => setLoaded(true)}
        onNavigation={onNavigation}
        isInScrollView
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
