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
import { keepValueUntilSuccess } from './keepValueUntilSuccess';

export type CartState = {
  data: APIResult<CorlaCart>;
  /** Changes of the bag that the shopper hasn't seen yet: the latest one of each line. */
  notices: readonly CartNotice[];
  // For a checkout inside the app. Not used yet.
  email: APIResult<string>;
  shippingAddress: APIResult;
  shippingMethods: APIResult<{ defaultMethodId?: string }>;
};

const initialState: CartState = {
  data: emptyAPIResult(),
  notices: [],
  email: emptyAPIResult(),
  shippingAddress: emptyAPIResult(),
  shippingMethods: emptyAPIResult(),
};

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

/** Writes the bag from any response. */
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
    keepValueUntilSuccess(cartActions.get, 'data'),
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
    keepValueUntilSuccess(cartActions.setEmail, 'data'),
    keepValueUntilSuccess(cartActions.updateShippingAddress, 'data'),
    keepValueUntilSuccess(cartActions.setShippingMethod, 'data'),
    keepValueUntilSuccess(cartActions.getShippingMethods, 'shippingMethods'),
  ],
  initialState,
);
