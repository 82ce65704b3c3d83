import { useState } from 'react';
import { useStore } from 'react-redux';
import { getAppCheckToken } from '@/commerce/attestation';
import type { CorlaCart } from '@/commerce/records/CorlaCart';
import { isUATEnv } from '@/core/constants';
import { useShopifyCheckout } from '@/navigation/checkout/useShopifyCheckout';
import { useModals } from '@/navigation/modals';
import { getData } from '@/state/selectors/cart';
import { fetchCart, settleCart } from '@/state/session/cart/cart';
import type { RootState } from '@/state/store';
import { findOutdatedProofs } from './findOutdatedProofs';
import { useCartLinesUpdateMutation } from './useCartLinesUpdateMutation';
import { WebViewModal } from './WebViewModal';

export type Checkout = { isOpening: boolean; open: () => Promise<void> };

/** Pays for the bag, in the commerce platform's own sheet. */
export function useCheckout(bag: CorlaCart): Checkout {
  const { dispatch, getState } = useStore<RootState>();
  const { showModal } = useModals();
  const { mutateAsync: updateLines } = useCartLinesUpdateMutation();
  const [isOpening, setOpening] = useState(false);

  const showPage = async () => {
    if (bag.webviewCheckoutUrl) await showModal(WebViewModal, { uri: bag.webviewCheckoutUrl });
  };
  const { present } = useShopifyCheckout({ cart: bag, ...(isUATEnv && { onHttpError: showPage }) });

  /** What only the app may buy is refused with a proof that has run out. */
  const renewProofs = async () => {
    const proof = await getAppCheckToken();
    if (!proof) return;
    const data = getData(getState())?.data ?? (await fetchCart(dispatch))?.data;
    const lines = data ? findOutdatedProofs(data, proof) : [];
    if (lines.length) await updateLines(lines);
  };
  const open = async (address: string) => {
    // The sheet shows the bag as the platform has it at that moment.
    await settleCart();
    await renewProofs();
    await present(address);
  };
  return {
    isOpening,
    open: async () => {
      if (!bag.webviewCheckoutUrl) return;
      setOpening(true);
      await open(bag.webviewCheckoutUrl).finally(() => setOpening(false));
    },
  };
}
