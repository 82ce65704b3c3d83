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

export const getShippingMethods = ({ cart }: Selector) => cart.shippingMethods.value;
export const getDefaultShippingMethod = (state: Selector) => getShippingMethods(state)?.defaultMethodId ?? '';

/** Only a bag that was made from a checkout has an e-mail address and a shipping address. */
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
