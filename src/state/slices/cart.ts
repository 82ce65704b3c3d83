import type { Action } from '@/core/store/actionTypes';
import type { APIResult } from '@/core/store/apiResult';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import { cartActions } from './cartActions';

export type CartState = {
  /** The bag. Its `error` is the last failure to load it, not one to change it. */
  data: APIResult<CorlaCart>;
  /** Changes of the bag that the shopper hasn't seen yet: the latest one of each line. */
  notices: readonly CartNotice[];
};

const initialState: CartState = {
  data: { loading: false, error: undefined, value: undefined },
  notices: [],
};

const { add, addNotice, destroy, dismissNotices, get, remove, set, update } = cartActions;

export function cart(state: CartState = initialState, { error, type, value }: Action): CartState {
  const { data, notices } = state;
  switch (type) {
    case get.start:
    case destroy.start:
      return { ...state, data: { ...data, loading: true, error: undefined } };
    case get.done:
      return { ...state, data: { loading: false, error: undefined, value: value as CorlaCart } };
    case destroy.done:
      return initialState;
    case get.fail:
    case destroy.fail:
      return { ...state, data: { ...data, loading: false, error } };

    case add.start:
    case remove.start:
    case update.start:
      return { ...state, data: { ...data, loading: true } };
    // Writes the bag from any response, before its action has ended.
    case set:
      return { ...state, data: { ...data, error: undefined, value: value as CorlaCart } };
    case add.done:
    case add.fail:
    case remove.done:
    case remove.fail:
    case update.done:
    case update.fail:
      return { ...state, data: { ...data, loading: false } };

    case addNotice: {
      const notice = value as CartNotice;
      return { ...state, notices: [...notices.filter(({ lineId }) => lineId !== notice.lineId), notice] };
    }
    case dismissNotices:
      return { ...state, notices: value as readonly CartNotice[] };
    default:
      return state;
  }
}
