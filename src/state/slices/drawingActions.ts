import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { ResultValue } from '@/core/store/apiResult';
import type { DrawingState } from './drawing';

const { async } = actionTypeGenerator('DRAWING');

export const drawingActions = {
  createDrawingEntry: async<ResultValue<DrawingState, 'drawingEntry'>>('CREATE_DRAWING_ENTRY'),
  clearDrawingEntry: async('CLEAR_DRAWING_ENTRY'),
  clearDrawing: async('CLEAR_DRAWING'),
  getStores: async<ResultValue<DrawingState, 'stores'>>('GET_STORES'),
  createDrawingCart: async<ResultValue<DrawingState, 'drawingCart'>>('CREATE_CART'),
  getDrawingProductsPrices: async<ResultValue<DrawingState, 'drawingProductPrices'>>(
    'GET_DRAWING_PRODUCT_PRICES',
  ),
};
