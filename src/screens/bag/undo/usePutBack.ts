import { useDispatch } from 'react-redux';
import { addToCart } from '@/customer/cart/cart';
import { requireChange } from '@/customer/cart/requireChange';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** Puts one of a removed line back into the bag. */
export function usePutBack({ product, productId, variant }: CorlaCartItem, onReturn: () => void) {
  const dispatch = useDispatch();
  return useAction('put-back', async () => {
    await requireChange(addToCart(dispatch, variant?.id ?? productId, product, 1));
    onReturn();
  });
}
