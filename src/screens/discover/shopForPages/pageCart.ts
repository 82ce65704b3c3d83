import type { Cart, CartImplementation } from '@framework/app-builder/integrations/createCartInstance';
import type { AsyncState } from '@framework/app-builder/store/asyncState';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { getCart, getCartError } from '@/state/selectors/cart';
import { store } from '@/state/store';

/**
 * Converts the bag for published pages, without the shop's own record, which contains the buyer. Returns undefined if
 * nothing was ever in it.
 */
export const toPageCart = ({
  id,
  itemCount,
  items,
  subtotal,
  taxTotal,
  total,
  webviewCheckoutUrl,
}: CorlaCart) =>
  id === undefined
    ? undefined
    : {
        id,
        itemCount,
        items: items.map(({ data: _, product, ...item }) => ({
          ...item,
          description: product?.description,
          product,
          productId: product?.id,
        })),
        subtotal,
        taxTotal,
        total,
        webviewCheckoutUrl,
      };

/** Returns the bag in the global store, in the format of published pages. */
export function createPageCart(): CartImplementation['cart'] {
  let lastSource: unknown;
  let cart: AsyncState<Cart> = { status: 'loading', payload: undefined };
  return {
    getState() {
      const bag = getCart(store.getState());
      const source = bag ?? getCartError(store.getState());
      if (source === lastSource) return cart;
      lastSource = source;
      if (bag) cart = { status: 'success', payload: toPageCart(bag) };
      else if (source !== undefined)
        cart = { status: 'failure', payload: undefined, failure: i18n.string(keys.errors.noAnswer) };
      // The bag was paid for. A failure stays visible until the next response.
      else if (cart.status === 'success') cart = { status: 'success', payload: undefined };
      return cart;
    },
    subscribe: store.subscribe,
  };
}
