import type { Action, AsyncActionTypes } from '@/core/store/actionTypes';
import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetAsyncReducer,
  successReducer,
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

/** Adds the visible bag to the notice that it is gone: unlike the stored one, it has prices, for purchase reports. */
const withBag = (notice: CartNotice, bag?: CorlaCart): CartNotice =>
  notice.reason === 'gone' && notice.lineId === bag?.id ? { ...notice, bag } : notice;

const addNotices = ({ data, notices }: CartState, added: CartState['notices'] = []) => [
  ...notices.filter(({ lineId }) => !added.some((notice) => notice.lineId === lineId)),
  ...added.map((notice) => withBag(notice, data.value)),
];

/** Returns the reducers of an asynchronous action whose result is the current bag. */
const bagReducer = (types: AsyncActionTypes) =>
  asyncReducer<CartState, 'data'>(types, 'data', {
    loading: persistentLoading('data'),
    success: (state, action: Action<CorlaCart>) => ({
      ...successReducer('data')(state, action),
      notices: addNotices(state, action.value?.notices),
    }),
    error: persistentError('data'),
  });

export const cart = mapReducersArray<CartState>(
  [
    bagReducer(cartActions.get),
    bagReducer(cartActions.add),
    bagReducer(cartActions.remove),
    bagReducer(cartActions.update),
    asyncReducer(cartActions.destroy, 'data', {
      loading: persistentLoading('data'),
      success: (state) => ({ ...resetAsyncReducer('data')(state), notices: [] }),
      error: persistentError('data'),
    }),
    [cartActions.dismissNotices, valueReducer('notices')],
    keepValueUntilSuccess(cartActions.setEmail, 'data'),
    keepValueUntilSuccess(cartActions.updateShippingAddress, 'data'),
    keepValueUntilSuccess(cartActions.setShippingMethod, 'data'),
    keepValueUntilSuccess(cartActions.getShippingMethods, 'shippingMethods'),
  ],
  initialState,
);
