import { isOrdered } from '@framework/storefront-api/isOrdered';
import type { WebViewNavigation } from '@platform/media/webView.types';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { fetchCart, fetchCartToPay } from '@/customer/cart/cart';
import { refreshAfterOrder } from '@/customer/cart/refreshAfterOrder';
import { i18n, keys } from '@/i18n/i18n';
import { showRateApp } from '@/navigation/checkout/showRateApp';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { analytics } from '@/reports/analytics/analytics';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { authStatusSelector, isAuthenticatedSelector } from '@/state/selectors/auth';
import { getData } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** Reads the bag again as the shopper leaves, and asks for a review if they seem to have paid. */
async function finish(dispatch: Dispatch): Promise<void> {
  const cart = await fetchCart(dispatch);
  if (!cart?.items.length) await showRateApp('checkout');
}

/** The screen of the checkout on the web, which knows the signed-in customer. */
export default function CheckoutWebView() {
  const dispatch = useDispatch();
  useFocusEffect(useCallback(() => () => void finish(dispatch).catch(logError), [dispatch]));
  // Begins anew when somebody signs in or out, since bag and token are theirs.
  return <Checkout key={useSelector(authStatusSelector)} />;
}

function Checkout() {
  const bag = usePaidBag();
  const address = bag?.webviewCheckoutUrl;
  const token = useCustomerToken();
  const followPage = useCheckoutReports(bag);
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.checkoutWebView)} showTopDivider>
      {address && token !== undefined ? (
        <AppWebView
          address={address}
          headers={{ 'X-Shopify-Customer-Access-Token': token }}
          isLastPage={isOrdered}
          isPrivate
          onNavigation={followPage}
        />
      ) : (
        <LoadingScreen />
      )}
    </ScreenWrapper>
  );
}

/** The bag that is paid for here. It stays after the order, when the shopper's own bag is empty. */
function usePaidBag(): CorlaCart | undefined {
  const current = useSelector(getData);
  const [bag, setBag] = useState(current);
  if (current?.webviewCheckoutUrl && current !== bag) setBag(current);
  return bag;
}

/** The customer's access token: empty for a guest, and undefined until a member's bag has it, too. */
function useCustomerToken(): string | undefined {
  const dispatch = useDispatch();
  const isMember = useSelector(isAuthenticatedSelector);
  const [token, setToken] = useState<string>();
  useEffect(() => {
    const readToken = async () => {
      if (isMember) await fetchCartToPay(dispatch);
      setToken((await getValidCustomerAccountAccessToken()) ?? '');
    };
    readToken().catch(logError);
  }, [dispatch, isMember]);
  return token;
}

/** Reports the checkout from its start to the purchase. Gives the function that follows its pages. */
function useCheckoutReports(bag?: CorlaCart): (page: WebViewNavigation) => void {
  const { dispatch, getState } = useStore<RootState>();
  const lastPage = useRef<string>(undefined);
  useEffect(() => {
    const cart = getData(getState());
    if (cart) analytics.checkout.start(cart);
  }, [getState]);

  return ({ loading, url }) => {
    if (loading || !isOrdered(url)) return;
    // By the time that it tells of itself again, the shopper may have another bag.
    const [page] = url.split(/[?#]/);
    if (page === lastPage.current) return;
    lastPage.current = page;
    if (bag) analytics.checkout.purchase({ cart: bag });
    refreshAfterOrder(dispatch, bag?.id).catch(logError);
  };
}
