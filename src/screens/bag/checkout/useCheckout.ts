import { useStore } from 'react-redux';
import { isUATEnv } from '@/core/constants';
import { during } from '@/core/session/session';
import { useShopifyCheckout } from '@/navigation/checkout/useShopifyCheckout';
import { useModals } from '@/navigation/modals/StackModalProvider';
import { tellFailure, useAction } from '@/navigation/page/useAction';
import { getCheckoutUrl } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import { prepareCheckout } from './prepareCheckout';
import { WebViewModal } from './WebViewModal';

/** The action that opens the checkout for the bag, in the commerce platform's own sheet. */
export function useCheckout() {
  const store = useStore<RootState>();
  const { showModal } = useModals();
  const showPage = async () => {
    const uri = getCheckoutUrl(store.getState());
    if (uri) await showModal(WebViewModal, { uri });
  };
  const { present } = useShopifyCheckout(isUATEnv ? { onHttpError: showPage } : {});
  return useAction(
    'open-checkout',
    () => during(prepareCheckout(store)),
    (bag) => {
      if (bag?.webviewCheckoutUrl) present(bag.webviewCheckoutUrl, bag).catch(tellFailure);
    },
  );
}
