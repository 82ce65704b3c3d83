import { isOrdered } from '@framework/storefront-api/isOrdered';
import type { WebViewNavigation } from '@platform/webView.types';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { fetchCart } from '@/customer/cart/cart';
import { refreshAfterOrder } from '@/customer/cart/refreshAfterOrder';
import { i18n, keys } from '@/i18n/i18n';
import { showRateApp } from '@/navigation/checkout/showRateApp';
import { analytics } from '@/reports/analytics/analytics';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { getCheckoutUrl, getData } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** The checkout on the web, for the customer who is signed in. */
export default function CheckoutWebView() {
  const address = useCheckoutAddress();
  const token = useCustomerToken();
  const followPage = useCheckoutReports();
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

/** A bag that was paid for has none any more, but its last page stays. */
function useCheckoutAddress(): string | undefined {
  const current = useSelector(getCheckoutUrl);
  const [address, setAddress] = useState(current);
  if (current && current !== address) setAddress(current);
  return address;
}

/** Empty for a guest, and nothing until it is known who the shopper is. */
function useCustomerToken(): string | undefined {
  const [token, setToken] = useState<string>();
  useEffect(() => {
    getValidCustomerAccountAccessToken()
      .then((valid) => setToken(valid ?? ''))
      .catch(logError);
  }, []);
  return token;
}

async function finish(dispatch: Dispatch): Promise<void> {
  const cart = await fetchCart(dispatch);
  if (!cart?.items.length) await showRateApp('checkout');
}

/** Reports the checkout from its start to the purchase. Gives what follows its pages. */
function useCheckoutReports(): (page: WebViewNavigation) => void {
  const { dispatch, getState } = useStore<RootState>();
  const lastPage = useRef<string>(undefined);
  useEffect(() => {
    const cart = getData(getState());
    if (cart) analytics.checkout.start(cart);
  }, [getState]);
  useFocusEffect(useCallback(() => () => void finish(dispatch).catch(logError), [dispatch]));

  return ({ loading, url }) => {
    if (loading || !isOrdered(url)) return;
    // By the time that it tells of itself again, the shopper may have another bag.
    const [page] = url.split(/[?#]/);
    if (page === lastPage.current) return;
    lastPage.current = page;
    const cart = getData(getState());
    if (cart) analytics.checkout.purchase({ cart });
    refreshAfterOrder(dispatch, cart?.id).catch(logError);
  };
}
