import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { CorlaCart } from '@/records/shop/CorlaCart';

const { async, value } = actionTypeGenerator('CART');

export const cartActions = {
  get: async<CorlaCart>('GET'),
  add: async<CorlaCart>('ADD'),
  destroy: async<void>('DESTROY'),
  remove: async<CorlaCart>('REMOVE'),
  update: async<CorlaCart>('UPDATE'),
  set: value('SET'),
  addNotice: value('ADD_NOTICE'),
  dismissNotices: value('DISMISS_NOTICES'),
};
