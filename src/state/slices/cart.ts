import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import type { Action } from '../actions';

type CartState = {
  data: {
    loading: boolean;
    /** The last failure to load the bag, not one to change it. */
    error?: unknown;
    value?: CorlaCart;
  };
  /** Changes of the bag that the shopper hasn't seen yet: the latest one of each line. */
  notices: readonly CartNotice[];
};

const initialState: CartState = { data: { loading: false }, notices: [] };

export function cart(state: CartState = initialState, action: Action): CartState {
  const { data, notices } = state;
  switch (action.type) {
    case 'cart/loadStarted':
      return { ...state, data: { loading: true, value: data.value } };
    case 'cart/loaded':
      return { ...state, data: { loading: false, value: action.cart } };
    case 'cart/loadFailed':
      return { ...state, data: { ...data, loading: false, error: action.error } };
    case 'cart/changeStarted':
      return { ...state, data: { ...data, loading: true } };
    case 'cart/changeEnded':
      return { ...state, data: { ...data, loading: false } };
    case 'cart/received':
      return { ...state, data: { loading: data.loading, value: action.cart } };
    case 'cart/cleared':
      return initialState;
    case 'cart/noticeAdded': {
      const { notice } = action;
      return { ...state, notices: [...notices.filter(({ lineId }) => lineId !== notice.lineId), notice] };
    }
    case 'cart/noticesDismissed':
      return { ...state, notices: action.remaining };
    default:
      return state;
  }
}
