import { actionTypeGenerator } from '@/core/store/actionTypes';

const { async, value } = actionTypeGenerator('CART');

export const cartActions = {
  get: async('GET'),
  add: async('ADD'),
  destroy: async('DESTROY'),
  remove: async('REMOVE'),
  update: async('UPDATE'),
  dismissNotices: value('DISMISS_NOTICES'),
  // For a checkout inside the app; today's runs in the commerce platform's own sheet.
  setEmail: async('SET_CART_EMAIL'),
  updateShippingAddress: async('SET_SHIPPING_ADDRESS'),
  setShippingMethod: async('SET_SHIPPING_METHOD'),
  getShippingMethods: async('FETCH_SHIPPING_METHODS'),
};
