import type { RootState } from '@/state/store';
import { getCartCount, getCartError, getCartItems, getData, getTotal, isLoading } from './cart';

/** Selectors for a checkout inside the app. The current one runs in the commerce platform's own sheet. */

type Selector = Pick<RootState, 'cart'>;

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
