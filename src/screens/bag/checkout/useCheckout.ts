import { useStore } from 'react-redux';
import { isUATEnv } from '@/core/constants';
import { useShopifyCheckout } from '@/navigation/checkout/useShopifyCheckout';
import { useModals } from '@/navigation/modals/StackModalProvider';
import { useAction } from '@/navigation/page/useAction';
import type { RootState } from '@/state/store';
import { prepareCheckout } from './prepareCheckout';
import { WebViewModal } from './WebViewModal';

/** The action that opens the checkout for the bag, in the commerce platform's own sheet. */
export function useCheckout() {
  const store = useStore<RootState>();
  const { showModal } = useModals();
  const showPage = async () => {
    const uri = (await prepareCheckout(store))?.webviewCheckoutUrl;
    if (uri) await showModal(WebViewModal, { uri });
  };
  const { present } = useShopifyCheckout(isUATEnv ? { onHttpError: showPage } : {});
  // The sheet may have to load first.
  const open = useAction('open-checkout', present);
  const prepare = useAction(
    'prepare-checkout',
    () => prepareCheckout(store),
    (bag) => {
      if (bag?.webviewCheckoutUrl) open.handleOnPress(bag.webviewCheckoutUrl, bag);
    },
  );
  return { handleOnPress: prepare.handleOnPress, loading: prepare.loading || open.loading };
}
