import type { Action } from '@/core/store/actionTypes';
import { type APIResult, emptyAPIResult, successAPIResult } from '@/core/store/apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetMultiAsyncReducer,
} from '@/core/store/reducers';
import type {
  DrawingCartResponse,
  DrawingEntriesResponse,
  DrawingEntryResponse,
  DrawingPrices,
  StoresResponse,
} from '@/records/loyalty/drawings';
import { accountActions } from './accountActions';
import { drawingActions } from './drawingActions';

/** The latest results of the requests for drawings. No screen reads them, since each request also returns its result. */
export type DrawingState = {
  drawingEntry: APIResult<DrawingEntryResponse>;
  drawingEntries: APIResult<DrawingEntriesResponse>;
  stores: APIResult<StoresResponse>;
  drawingCart: APIResult<DrawingCartResponse>;
  drawingProductPrices: APIResult<DrawingPrices>;
};

const initialState: DrawingState = {
  drawingEntry: emptyAPIResult(),
  drawingEntries: emptyAPIResult(),
  stores: emptyAPIResult(),
  drawingCart: emptyAPIResult(),
  drawingProductPrices: emptyAPIResult(),
};

export const drawing = mapReducersArray<DrawingState>(
  [
    asyncReducer(drawingActions.createDrawingEntry, 'drawingEntry'),
    asyncReducer(drawingActions.clearDrawingEntry, 'drawingEntry'),
    asyncReducer(drawingActions.getStores, 'stores', { loading: persistentLoading('stores') }),
    asyncReducer(drawingActions.createDrawingCart, 'drawingCart'),
    asyncReducer(drawingActions.getDrawingProductsPrices, 'drawingProductPrices', {
      loading: persistentLoading('drawingProductPrices'),
      success: (state, { value }: Action<DrawingPrices>) => ({
        ...state,
        drawingProductPrices: successAPIResult({ ...state.drawingProductPrices.value, ...value }),
      }),
      error: persistentError('drawingProductPrices'),
    }),
    asyncReducer(accountActions.logout, 'drawingCart', {
      success: resetMultiAsyncReducer('drawingCart', 'drawingEntry'),
    }),
  ],
  initialState,
);
