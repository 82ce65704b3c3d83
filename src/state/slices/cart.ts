import type { CorlaCart } from '@/commerce/records/CorlaCart';
import { type APIResult, emptyAPIResult } from '@/core/store/apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetAsyncReducer,
} from '@/core/store/reducers';
import { cartActions } from './cartActions';
import { keepingReducer } from './keepingReducer';

export type CartState = {
  data: APIResult<CorlaCart>;
  email: APIResult<string>;
  shippingAddress: APIResult;
  shippingMethods: APIResult<{ defaultMethodId?: string }>;
};

const initialState: CartState = {
  data: emptyAPIResult(),
  email: emptyAPIResult(),
  shippingAddress: emptyAPIResult(),
  shippingMethods: emptyAPIResult(),
};

export const cart = mapReducersArray<CartState>(
  [
    keepingReducer(cartActions.get, 'data'),
    keepingReducer(cartActions.add, 'data'),
    keepingReducer(cartActions.remove, 'data'),
    keepingReducer(cartActions.update, 'data'),
    asyncReducer(cartActions.destroy, 'data', {
      loading: persistentLoading('data'),
      success: resetAsyncReducer('data'),
      error: persistentError('data'),
    }),
    keepingReducer(cartActions.setEmail, 'data'),
    keepingReducer(cartActions.updateShippingAddress, 'data'),
    keepingReducer(cartActions.setShippingMethod, 'data'),
    keepingReducer(cartActions.getShippingMethods, 'shippingMethods'),
  ],
  initialState,
);
