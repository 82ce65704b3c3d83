import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { RefusalReason } from '@/commerce/storefront/cart/ShopifyError';
import { showToast } from '@/components/ui/showToast/showToast';
import { addToCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { useProductCartQty } from '@/screens/product/PDP/useProductCartQty';

const refusals: Record<RefusalReason, string> = {
  limit: keys.cart.maxQuantity,
  soldOut: keys.pdp.soldOutError,
};

const tell = (text: string) => showToast({ type: 'error', text2: i18n.string(text) });

/** Puts one of a removed line back into the bag. Only what may work another time can be tried again. */
export function usePutBack({ product, productId, variant }: CorlaCartItem, onEnd: () => void) {
  const dispatch = useDispatch();
  const { maxQuantityReached } = useProductCartQty(product);
  const [isPuttingBack, setPuttingBack] = useState(false);

  const putBack = async (): Promise<void> => {
    if (maxQuantityReached) {
      tell(refusals.limit);
      return onEnd();
    }
    setPuttingBack(true);
    const add = addToCart(dispatch, variant?.id ?? productId, product, 1);
    const { data, reason } = await add.catch(() => ({ data: undefined, reason: undefined }));
    if (!data) tell(reason ? refusals[reason] : keys.errors.addToCart);
    if (data || reason) onEnd();
    else setPuttingBack(false);
  };
  return { isPuttingBack, putBack };
}
