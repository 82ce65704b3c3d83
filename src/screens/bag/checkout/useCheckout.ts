import { useStore } from 'react-redux';
import { getAppCheckToken } from '@/commerce/attestation';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { Refusal } from '@/core/changes/Refusal';
import { isUATEnv } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { during } from '@/core/session/session';
import { fetchCart, settleCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { useShopifyCheckout } from '@/navigation/checkout/useShopifyCheckout';
import { useModals } from '@/navigation/modals/StackModalProvider';
import { tellFailure, useAction } from '@/navigation/page/useAction';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { getCheckoutUrl, getData } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import { findOutdatedProofs, hasProofs } from './findOutdatedProofs';
import { useCartLinesUpdateMutation } from './useCartLinesUpdateMutation';
import { WebViewModal } from './WebViewModal';

/** The action that opens the checkout for the bag, in the commerce platform's own sheet. */
export function useCheckout() {
  const { dispatch, getState } = useStore<RootState>();
  const { showModal } = useModals();
  const { mutateAsync: updateLines } = useCartLinesUpdateMutation();

  const showPage = async () => {
    const uri = getCheckoutUrl(getState());
    if (uri) await showModal(WebViewModal, { uri });
  };
  const { present } = useShopifyCheckout(isUATEnv ? { onHttpError: showPage } : {});

  /** The bag, read again if it still has the prices of another country. */
  const readBag = async (): Promise<CorlaCart> => {
    const known = getData(getState());
    const { country } = await getRequestContext();
    if (known?.data?.buyerIdentity.countryCode === country) return known;
    const bag = await fetchCart(dispatch);
    if (!bag) throw new Error('The bag could not be read.');
    return bag;
  };
  /** Renews the proofs of products that only the app may buy, since expired ones are refused. */
  const renewProofs = async ({ data }: CorlaCart) => {
    const proof = data && hasProofs(data) && (await getAppCheckToken());
    const lines = proof ? findOutdatedProofs(data, proof) : [];
    if (lines.length) await updateLines(lines);
  };
  /** Ends all changes of the bag first, since the sheet shows the bag as the platform has it at that moment. */
  const prepare = async (): Promise<CorlaCart | undefined> => {
    try {
      await settleCart();
      await renewProofs(await readBag());
    } catch (error) {
      logError(error);
      throw new Refusal(i18n.string(keys.errors.checkoutGeneric));
    }
    return getData(getState());
  };
  return useAction(
    'open-checkout',
    () => during(prepare()),
    (bag) => {
      if (bag?.webviewCheckoutUrl) present(bag.webviewCheckoutUrl, bag).catch(tellFailure);
    },
  );
}
