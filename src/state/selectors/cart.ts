import type { RootState } from '@/state/store';

/** Selectors for the shopper's bag. They give nothing while there is no bag. */

type Selector = Pick<RootState, 'cart'>;

export const getData = ({ cart }: Selector) => cart.data.value;
export const isLoading = ({ cart }: Selector) => cart.data.loading;
export const getCartError = ({ cart }: Selector) => cart.data.error;

export const getCartItems = (state: Selector) => getData(state)?.items;
/** The number of pieces in the bag. */
export const getCartCount = (state: Selector) => getData(state)?.itemCount;
/** The badge of the bag's tab. A bag that could not be read yet may have something in it. */
export const getCartBadge = ({ cart: { data } }: Selector): number | string | undefined => {
  const { error, loading, value } = data;
  if (value?.itemCount) return value.itemCount;
  return error !== undefined || (loading && !value) ? '…' : undefined;
};
export const getCartIsEmpty = (state: Selector) => !getCartItems(state)?.length;
export const getTotal = (state: Selector) => getData(state)?.total;
export const getCheckoutUrl = (state: Selector) => getData(state)?.webviewCheckoutUrl;
