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
};
