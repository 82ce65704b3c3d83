import type { CartCreateMutation } from '@/commerce/storefront/drawings.generated';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { DrawingEntry, Money, Store } from '@/records/loyalty/records.generated';
import { type Action, actionTypeGenerator } from './actionTypes';
import type { APIResult } from './apiResult';
import { emptyAPIResult, successAPIResult } from './apiResult';
import {
  asyncReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetMultiAsyncReducer,
} from './asyncReducers';

const { async } = actionTypeGenerator('DRAWING');

/** The lowest price of each product at the drawings store, by product id. */
type DrawingPrices = Readonly<Record<string, Money>>;
export type DrawingEntryResponse = { drawingEntryInStoreCreate: { drawingEntry: PartialDrawingEntry } };
type DrawingEntriesResponse = { drawingEntries?: { nodes?: readonly DrawingEntry[] } };
export type StoresResponse = { stores: { nodes: readonly Store[] | null } | null };

export const drawingSliceActions = {
  createDrawingEntry: async<DrawingEntryResponse>('CREATE_DRAWING_ENTRY'),
  createDrawingCart: async<CartCreateMutation>('CREATE_CART'),
  getDrawingProductsPrices: async<DrawingPrices>('GET_DRAWING_PRODUCT_PRICES'),
  clearDrawingEntry: async('CLEAR_DRAWING_ENTRY'),
  clearDrawing: async('CLEAR_DRAWING'),
  getStores: async<StoresResponse>('GET_STORES'),
};

/** The latest results of the requests for drawings, for an app whose global store has them. */
export type DrawingState = {
  drawingEntry: APIResult<DrawingEntryResponse>;
  drawingEntries: APIResult<DrawingEntriesResponse>;
  stores: APIResult<StoresResponse>;
  drawingCart: APIResult<CartCreateMutation>;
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
    asyncReducer(drawingSliceActions.createDrawingEntry, 'drawingEntry'),
    asyncReducer(drawingSliceActions.clearDrawingEntry, 'drawingEntry'),
    asyncReducer(drawingSliceActions.getStores, 'stores', { loading: persistentLoading('stores') }),
    asyncReducer(drawingSliceActions.createDrawingCart, 'drawingCart'),
    asyncReducer(drawingSliceActions.getDrawingProductsPrices, 'drawingProductPrices', {
      loading: persistentLoading('drawingProductPrices'),
      success: (state, { value }: Action<DrawingPrices>) => ({
        ...state,
        drawingProductPrices: successAPIResult({ ...state.drawingProductPrices.value, ...value }),
      }),
      error: persistentError('drawingProductPrices'),
    }),
    [['auth/signedOut', resetMultiAsyncReducer('drawingCart', 'drawingEntry')]],
  ],
  initialState,
);
