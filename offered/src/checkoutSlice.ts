import type { CorlaCart } from '@/records/shop/CorlaCart';
import { actionTypeGenerator } from './actionTypes';
import type { APIResult } from './apiResult';
import { emptyAPIResult } from './apiResult';
import { mapReducersArray } from './asyncReducers';
import { keepValueUntilSuccess } from './keepValueUntilSuccess';

const { async } = actionTypeGenerator('CART');

export const checkoutActions = {
  setEmail: async('SET_CART_EMAIL'),
  updateShippingAddress: async('SET_SHIPPING_ADDRESS'),
  setShippingMethod: async('SET_SHIPPING_METHOD'),
  getShippingMethods: async('FETCH_SHIPPING_METHODS'),
};

/** The bag's state for a checkout inside the app. */
export type CheckoutState = {
  data: APIResult<CorlaCart>;
  email: APIResult<string>;
  shippingAddress: APIResult;
  shippingMethods: APIResult<{ defaultMethodId?: string }>;
};

export const checkout = mapReducersArray<CheckoutState>(
  [
    keepValueUntilSuccess(checkoutActions.setEmail, 'data'),
    keepValueUntilSuccess(checkoutActions.updateShippingAddress, 'data'),
    keepValueUntilSuccess(checkoutActions.setShippingMethod, 'data'),
    keepValueUntilSuccess(checkoutActions.getShippingMethods, 'shippingMethods'),
  ],
  {
    data: emptyAPIResult(),
    email: emptyAPIResult(),
    shippingAddress: emptyAPIResult(),
    shippingMethods: emptyAPIResult(),
  },
);
