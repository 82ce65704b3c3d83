import { getCartCount, getCartError, getCartItems, getData, isLoading } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import type { CheckoutState } from './checkoutSlice';
import { getTotal } from './selectors';

/* Selectors for a checkout inside the app. The current checkout runs in the commerce platform's own sheet. */

type State = Pick<RootState, 'cart'>;

type InAppCheckout = { cart: CheckoutState };

export const getShippingMethods = ({ cart }: InAppCheckout) => cart.shippingMethods.value;
export const getDefaultShippingMethod = (state: InAppCheckout) =>
  getShippingMethods(state)?.defaultMethodId ?? '';

/** Only a bag that was created from a checkout has an e-mail address and a shipping address. */
export const getCartEmail = (state: State) => getData(state)?.email;
export const getShippingAddress = (state: State) => getData(state)?.shippingAddress;
export const getSubTotal = (state: State) => getData(state)?.subTotalPrice;
export const getTaxes = (state: State) => getData(state)?.totalTax;
export const getTotalPrice = (state: State) => getData(state)?.totalPrice;
export const getShippingLine = (state: State) => getData(state)?.shippingLine;

export const cartSelectors = {
  getData,
  isLoading,
  getCartError,
  getCartItems,
  getCartCount,
  getTotal,
  getShippingMethods,
};
