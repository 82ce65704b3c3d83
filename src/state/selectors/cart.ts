import type { RootState } from '@/state/store';

/* Selectors for the shopper's bag, which is undefined until it has loaded. A shopper without a bag has an empty one. */

type State = Pick<RootState, 'cart'>;

export const getCart = ({ cart }: State) => cart.data.value;
export const isCartLoading = ({ cart }: State) => cart.data.loading;
export const getCartError = ({ cart }: State) => cart.data.error;

export const getCartItems = (state: State) => getCart(state)?.items;
export const getCartCount = (state: State) => getCart(state)?.itemCount;
/** Returns the badge of the bag's tab: the number of items, or "…" while it is unknown. */
export const getCartBadge = ({ cart: { data } }: State): number | string | undefined => {
  const { error, loading, value } = data;
  if (value?.itemCount) return value.itemCount;
  return error !== undefined || (loading && !value) ? '…' : undefined;
};
export const getCheckoutUrl = (state: State) => getCart(state)?.webviewCheckoutUrl;
