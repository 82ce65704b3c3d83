import { isOrdered } from '@framework/storefront-api/isOrdered';
import type { WebViewNavigation } from '@platform/media/webView.types';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import { SessionOver } from '@/core/session/session';
import { fetchCart } from '@/customer/cart/cart';
import { refreshAfterOrder } from '@/customer/cart/refreshAfterOrder';
import { i18n, keys } from '@/i18n/i18n';
import { showRateApp } from '@/navigation/checkout/showRateApp';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { analytics } from '@/reports/analytics/analytics';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { authStatusSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';
import { prepareWebCheckout, type WebCheckout } from './prepareWebCheckout';

/** The screen of the checkout on the web, which knows the signed-in customer. */
export default function CheckoutWebView() {
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.checkoutWebView)} showTopDivider>
      {/* Begins again when somebody signs in or out, since the bag is theirs. */}
      <Checkout key={useSelector(authStatusSelector)} />
    </ScreenWrapper>
  );
}

function Checkout() {
  const checkout = usePreparedCheckout();
  return checkout ? <Page {...checkout} /> : <LoadingScreen />;
}

/**
 * Prepares the checkout as the screen opens. If nothing can be paid for, or the shopper has gone on to something else, the
 * screen gives way to the bag.
 */
function usePreparedCheckout(): WebCheckout | undefined {
  const store = useStore<RootState>();
  const { pop } = useNavigator();
  const { isFocused } = useNavigation();
  const [checkout, setCheckout] = useState<WebCheckout>();
  const show = (prepared?: WebCheckout) => {
    // On a phone, this page clears the cookies of a payment that a link has opened over it meanwhile.
    if (prepared && isFocused()) setCheckout(prepared);
    else pop();
  };
  const prepare = async () => {
    try {
      show(await prepareWebCheckout(store));
    } catch (error) {
      // The next customer's checkout is prepared in the same screen.
      if (!(error instanceof SessionOver)) pop();
      throw error;
    }
  };
  const { handleOnPress } = useAction('open-web-checkout', prepare);
  const begin = useEffectEvent(handleOnPress);
  useEffect(() => begin(), []);
  return checkout;
}

function Page({ url: address, bag, token }: WebCheckout) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const lastPage = useRef<string>(undefined);
  useEffect(() => void analytics.checkout.start(bag), [bag]);
  useFocusEffect(useCallback(() => () => void fetchCart(dispatch).catch(logError), [dispatch]));

  const follow = ({ loading, url }: WebViewNavigation) => {
    if (loading || !isOrdered(url)) return;
    // By the time that it tells of itself again, the shopper may have another bag.
    const [page] = url.split(/[?#]/);
    if (page === lastPage.current) return;
    lastPage.current = page;
    // So that the link opens the checkout of the next bag, and not these thanks.
    navigation.setParams({ isPaid: true });
    analytics.checkout.purchase({ cart: bag });
    refreshAfterOrder(dispatch, bag.id).catch(logError);
    // Not later: a link may open the next payment over these thanks.
    if (navigation.isFocused()) void showRateApp('checkout');
  };
  return (
    <AppWebView
      url={address}
      headers={{ 'X-Shopify-Customer-Access-Token': token }}
      isLastPage={isOrdered}
      isPrivate
      keepsLinks
      onNavigation={follow}
    />
  );
}
