import type { RootState } from '@/state/store';

/** How screens read the shopper's bag. What belongs to the bag itself is missing while there is none. */

type Selector = Pick<RootState, 'cart'>;

export const getData = ({ cart }: Selector) => cart.data.value;
export const isLoading = ({ cart }: Selector) => cart.data.loading;
export const getCartError = ({ cart }: Selector) => cart.data.error;

export const getCartItems = (state: Selector) => getData(state)?.items;
/** How many pieces are in it. */
export const getCartCount = (state: Selector) => getData(state)?.itemCount;
/** What the tab bar says of the bag. One that nobody could read yet may well hold something. */
export const getCartBadge = ({ cart: { data } }: Selector): number | string | undefined => {
  const { error, loading, value } = data;
  if (value?.itemCount) return value.itemCount;
  return error !== undefined || (loading && !value) ? '…' : undefined;
};
export const getCartIsEmpty = (state: Selector) => !getCartItems(state)?.length;
export const getTotal = (state: Selector) => getData(state)?.total;
export const getCheckoutUrl = (state: Selector) => getData(state)?.webviewCheckoutUrl;

export const getShippingMethods = ({ cart }: Selector) => cart.shippingMethods.value;
export const getDefaultShippingMethod = (state: Selector) => getShippingMethods(state)?.defaultMethodId ?? '';

/** What only a bag has that was made from a checkout with an e-mail address. */
export const getCartEmail = (state: Selector) => getData(state)?.email;
export const getShippingAddress = (state: Selector) => getData(state)?.shippingAddress;
export const getSubTotal = (state: Selector) => getData(state)?.subTotalPrice;
export const getTaxes = (state: Selector) => getData(state)?.totalTax;
export const getTotalPrice = (state: Selector) => getData(state)?.totalPrice;
export const getShippingLine = (state: Selector) => getData(state)?.shippingLine;

export const cartSelectors = {
  getData,
  isLoading,
  getCartError,
  getCartItems,
  getCartCount,
  getTotal,
  getShippingMethods,
};
