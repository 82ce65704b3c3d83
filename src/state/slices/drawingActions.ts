import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { DrawingCartResponse, DrawingEntryResponse, DrawingPrices } from '@/records/loyalty/drawings';

const { async } = actionTypeGenerator('DRAWING');

/** No reducer of the app's store handles these. They only name the requests in crash reports. */
export const drawingActions = {
  createDrawingEntry: async<DrawingEntryResponse>('CREATE_DRAWING_ENTRY'),
  createDrawingCart: async<DrawingCartResponse>('CREATE_CART'),
  getDrawingProductsPrices: async<DrawingPrices>('GET_DRAWING_PRODUCT_PRICES'),
};
