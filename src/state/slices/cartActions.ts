import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { ResultValue } from '@/core/store/apiResult';
import type { CartState } from './cart';

const { async, value } = actionTypeGenerator('CART');

type Bag = ResultValue<CartState, 'data'>;

export const cartActions = {
  get: async<Bag>('GET'),
  add: async<Bag>('ADD'),
  destroy: async<void>('DESTROY'),
  remove: async<Bag>('REMOVE'),
  update: async<Bag>('UPDATE'),
  set: value('SET'),
  addNotice: value('ADD_NOTICE'),
  dismissNotices: value('DISMISS_NOTICES'),
  // For a checkout inside the app. Not used yet: the current checkout is the commerce platform's.
  setEmail: async('SET_CART_EMAIL'),
  updateShippingAddress: async('SET_SHIPPING_ADDRESS'),
  setShippingMethod: async('SET_SHIPPING_METHOD'),
  getShippingMethods: async('FETCH_SHIPPING_METHODS'),
};
