import { getCart, getCartCount, getCartError, getCartItems, isCartLoading } from '@/state/selectors/cart';
import type { CheckoutState } from './checkoutSlice';
import { getTotal } from './selectors';

/* Selectors for a checkout inside the app. The current checkout runs in the commerce platform's own sheet. */

type InAppCheckout = { cart: CheckoutState };

export const getShippingMethods = ({ cart }: InAppCheckout) => cart.shippingMethods.value;
export const getDefaultShippingMethod = (state: InAppCheckout) =>
  getShippingMethods(state)?.defaultMethodId ?? '';

export const cartSelectors = {
  getData: getCart,
  isLoading: isCartLoading,
  getCartError,
  getCartItems,
  getCartCount,
  getTotal,
  getShippingMethods,
};
