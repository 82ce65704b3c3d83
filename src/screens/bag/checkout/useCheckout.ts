import { useState } from 'react';
import { useStore } from 'react-redux';
import { getAppCheckToken } from '@/commerce/attestation';
import { showToast } from '@/components/ui/showToast/showToast';
import { isUATEnv } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { fetchCart, settleCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { useShopifyCheckout } from '@/navigation/checkout/useShopifyCheckout';
import { useModals } from '@/navigation/modals';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { getData } from '@/state/selectors/cart';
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
  const { present: presentSheet } = useShopifyCheckout({
    cart: bag,
    ...(isUATEnv && { onHttpError: showPage }),
  });

  /** What only the app may buy is refused with a proof that has run out. */
  const renewProofs = async () => {
    const proof = await getAppCheckToken();
    if (!proof) return;
    const data = getData(getState())?.data ?? (await fetchCart(dispatch))?.data;
    const lines = data ? findOutdatedProofs(data, proof) : [];
    if (lines.length) await updateLines(lines);
  };
  const present = async (address: string) => {
    // The sheet shows the bag as the platform has it at that moment.
    await settleCart();
    await renewProofs();
    await presentSheet(address);
  };
  const tell = (error: unknown) => {
    const { checkoutFailed, checkoutGeneric } = keys.errors;
    showToast({ type: 'error', text1: i18n.string(checkoutFailed), text2: i18n.string(checkoutGeneric) });
    logError(error);
  };
  const open = async () => {
    if (!bag.webviewCheckoutUrl) return;
    setOpening(true);
    await present(bag.webviewCheckoutUrl).catch(tell);
    setOpening(false);
  };
  return { isOpening, open };
}
