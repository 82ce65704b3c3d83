import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { useDispatch } from 'react-redux';
import type { CartWithSource } from '@/commerce/storefront/cart/CartReadingMixin';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { delay } from '@/core/utilities/timing';
import { fetchCart } from '@/customer/cart/cart';
import { useCustomMutation } from '@/state/query/useCustomMutation';

/** The platform takes a moment until the bag shows what has changed. */
const PAUSE_MS = 100;

/** Changes lines of the bag. The mutation ends once the store has the changed bag. */
export function useCartLinesUpdateMutation() {
  const dispatch = useDispatch();
  return useCustomMutation<CartWithSource, CartLineUpdateInput[]>(
    ['shopify', 'cart-items-update'],
    async (lines) => (await commerceDataSourcePromise).updateCartItems(lines),
    {
      onSuccess: async () => {
        await delay(PAUSE_MS);
        await fetchCart(dispatch);
      },
    },
  );
}
