import { type Action, actionTypeGenerator } from '@/core/store/actionTypes';
import type { APIResult } from '@/core/store/apiResult';
import type { DrawingCartResponse, DrawingEntryResponse, DrawingPrices } from '@/records/loyalty/drawings';
import type { DrawingEntry, Store } from '@/records/loyalty/records.generated';
import { accountActions } from '@/state/slices/accountActions';
import { drawingActions } from '@/state/slices/drawingActions';
import { emptyAPIResult, successAPIResult } from './apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetMultiAsyncReducer,
} from './asyncReducers';

const { async } = actionTypeGenerator('DRAWING');

type DrawingEntriesResponse = { drawingEntries?: { nodes?: readonly DrawingEntry[] } };
export type StoresResponse = { stores: { nodes: readonly Store[] | null } | null };

export const drawingSliceActions = {
  ...drawingActions,
  clearDrawingEntry: async('CLEAR_DRAWING_ENTRY'),
  clearDrawing: async('CLEAR_DRAWING'),
  getStores: async<StoresResponse>('GET_STORES'),
};

/** The latest results of the requests for drawings, for an app whose global store has them. */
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
    asyncReducer(drawingSliceActions.clearDrawingEntry, 'drawingEntry'),
    asyncReducer(drawingSliceActions.getStores, 'stores', { loading: persistentLoading('stores') }),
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
