import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { Held } from '@/core/store/apiResult';
import type { DrawingState } from './drawing';

const { async } = actionTypeGenerator('DRAWING');

export const drawingActions = {
  createDrawingEntry: async<Held<DrawingState, 'drawingEntry'>>('CREATE_DRAWING_ENTRY'),
  clearDrawingEntry: async('CLEAR_DRAWING_ENTRY'),
  clearDrawing: async('CLEAR_DRAWING'),
  getStores: async<Held<DrawingState, 'stores'>>('GET_STORES'),
  createDrawingCart: async<Held<DrawingState, 'drawingCart'>>('CREATE_CART'),
  getDrawingProductsPrices: async<Held<DrawingState, 'drawingProductPrices'>>('GET_DRAWING_PRODUCT_PRICES'),
};
