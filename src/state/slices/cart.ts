import type { Action, AsyncActionTypes } from '@/core/store/actionTypes';
import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetAsyncReducer,
  valueReducer,
} from '@/core/store/reducers';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import { cartActions } from './cartActions';

export type CartState = {
  data: APIResult<CorlaCart>;
  /** Changes of the bag that the shopper hasn't seen yet: the latest one of each line. */
  notices: readonly CartNotice[];
};

const initialState: CartState = { data: emptyAPIResult(), notices: [] };

const setLoading =
  (loading: boolean) =>
  (state: CartState): CartState => ({ ...state, data: { ...state.data, loading } });

/** Returns the reducers of a change: `set` has already written the changed bag, and `error` is for failed reads. */
const changeReducer = (types: AsyncActionTypes) =>
  asyncReducer<CartState, 'data'>(types, 'data', {
    loading: setLoading(true),
    success: setLoading(false),
    error: setLoading(false),
  });

/** Writes the bag from any response, before its action has ended. */
const set = (state: CartState, { value }: Action<CorlaCart>): CartState => ({
  ...state,
  data: { ...state.data, error: undefined, value },
});

const addNotice = (state: CartState, { value }: Action<CartNotice>): CartState => {
  const others = state.notices.filter(({ lineId }) => lineId !== value?.lineId);
  return { ...state, notices: others.concat(value ?? []) };
};

export const cart = mapReducersArray<CartState>(
  [
    asyncReducer(cartActions.get, 'data', {
      loading: persistentLoading('data'),
      error: persistentError('data'),
    }),
    changeReducer(cartActions.add),
    changeReducer(cartActions.remove),
    changeReducer(cartActions.update),
    [cartActions.set, set],
    asyncReducer(cartActions.destroy, 'data', {
      loading: persistentLoading('data'),
      success: (state) => ({ ...resetAsyncReducer('data')(state), notices: [] }),
      error: persistentError('data'),
    }),
    [cartActions.addNotice, addNotice],
    [cartActions.dismissNotices, valueReducer('notices')],
  ],
  initialState,
);
