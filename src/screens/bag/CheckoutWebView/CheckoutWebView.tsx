import { isOrderConfirmation } from '@framework/storefront-api/isOrderConfirmation';
import type { WebViewNavigation } from '@platform/media/webView.types';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { SessionOverError } from '@/core/session/session';
import { fetchCart } from '@/customer/cart/cart';
import { refreshAfterOrder } from '@/customer/cart/refreshAfterOrder';
import { showRateApp } from '@/navigation/checkout/showRateApp';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { analytics } from '@/reports/analytics/analytics';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { authStatusSelector } from '@/state/selectors/auth';
import { prepareWebCheckout, type WebCheckout } from './prepareWebCheckout';

/** The checkout on the web, for the signed-in customer. */
export default function CheckoutWebView() {
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      {/* Starts over at a sign-in or sign-out, since the bag belongs to the customer. */}
      <Checkout key={useSelector(authStatusSelector)} />
    </ScreenWrapper>
  );
}

function Checkout() {
  const checkout = usePreparedCheckout();
  return checkout ? <CheckoutPage {...checkout} /> : <LoadingScreen />;
}

/**
 * Prepares the checkout as the screen opens. The screen closes if there is nothing to pay for, or if the shopper has
 * opened another screen.
 */
function usePreparedCheckout(): WebCheckout | undefined {
  const { pop } = useNavigator();
  const { isFocused } = useNavigation();
  const [checkout, setCheckout] = useState<WebCheckout>();
  const show = (prepared?: WebCheckout) => {
    // On a phone, loading this page would clear the cookies of another payment that a link has since opened on top.
    if (prepared && isFocused()) setCheckout(prepared);
    else pop();
  };
  const prepare = async () => {
    try {
      show(await prepareWebCheckout());
    } catch (error) {
      // After a sign-out, the same screen prepares the next customer's checkout.
      if (!(error instanceof SessionOverError)) pop();
      throw error;
    }
  };
  const { handleOnPress: start } = useAction('open-web-checkout', prepare);
  const startOnMount = useEffectEvent(start);
  useEffect(() => startOnMount(), []);
  return checkout;
}

function CheckoutPage({ url: checkoutUrl, bag, token }: WebCheckout) {
  const navigation = useNavigation();
  const reportedUrl = useRef<string>(undefined);
  useEffect(() => void analytics.checkout.start(bag), [bag]);
  useFocusEffect(useCallback(() => () => void fetchCart(), []));

  const handleNavigation = ({ loading, url }: WebViewNavigation) => {
    if (loading || !isOrderConfirmation(url)) return;
    // The page may report the same order again when the shopper already has another bag.
    const [confirmationUrl] = url.split(/[?#]/);
    if (confirmationUrl === reportedUrl.current) return;
    reportedUrl.current = confirmationUrl;
    // With other parameters, the next link to the checkout opens a new screen instead of this confirmation.
    navigation.setParams({ isPaid: true });
    analytics.checkout.purchase({ cart: bag });
    void refreshAfterOrder(bag.id);
    // Requested now, since a link may open the next payment on top before this page closes.
    if (navigation.isFocused()) void showRateApp('checkout');
  };
  return (
    <AppWebView
      url={checkoutUrl}
      headers={{ 'X-Shopify-Customer-Access-Token': token }}
      isLastPage={isOrderConfirmation}
      isPrivate
      keepsAppLinksInPage
      onNavigation={handleNavigation}
    />
  );
}
