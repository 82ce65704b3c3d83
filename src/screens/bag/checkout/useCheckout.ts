import { showToast } from '@/components/ui/showToast/showToast';
import { isUATEnv } from '@/core/constants';
import { useShopifyCheckout } from '@/navigation/checkout/presentCheckout';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { NoPricesError, prepareCheckout } from './prepareCheckout';
import { WebViewModal } from './WebViewModal';

/** Returns the error for a country without prices, so that the shopper can select another one. Rethrows all others. */
function catchNoPricesError(error: unknown): NoPricesError {
  if (error instanceof NoPricesError) return error;
  throw error;
}

/** Returns the action that opens the checkout for the bag, in the commerce platform's own sheet. */
export function useCheckout() {
  const { push } = useNavigator();
  const showWebCheckout = async () => {
    const uri = (await prepareCheckout())?.webviewCheckoutUrl;
    if (uri) await showModal(WebViewModal, { uri });
  };
  const { present } = useShopifyCheckout(isUATEnv ? { onHttpError: showWebCheckout } : {});
  // The sheet may have to load first.
  const open = useAction('open-checkout', present);
  const prepare = useAction(
    'prepare-checkout',
    () => prepareCheckout().catch(catchNoPricesError),
    (result) => {
      if (result instanceof NoPricesError) {
        push('/account/currency', { isForBag: true });
        // At the bottom it would cover the button that confirms the selection.
        showToast({ position: 'top', type: 'error', text2: result.userMessage });
      } else if (result?.webviewCheckoutUrl) open.handleOnPress(result.webviewCheckoutUrl, result);
    },
  );
  return { handleOnPress: prepare.handleOnPress, loading: prepare.loading || open.loading };
}
