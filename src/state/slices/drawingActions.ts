import { actionTypeGenerator } from '@/core/store/actionTypes';
import type { SlotValue } from '@/core/store/apiResult';
import type { DrawingState } from './drawing';

const { async } = actionTypeGenerator('DRAWING');

export const drawingActions = {
  createDrawingEntry: async<SlotValue<DrawingState, 'drawingEntry'>>('CREATE_DRAWING_ENTRY'),
  clearDrawingEntry: async('CLEAR_DRAWING_ENTRY'),
  clearDrawing: async('CLEAR_DRAWING'),
  getStores: async<SlotValue<DrawingState, 'stores'>>('GET_STORES'),
  createDrawingCart: async<SlotValue<DrawingState, 'drawingCart'>>('CREATE_CART'),
  getDrawingProductsPrices: async<SlotValue<DrawingState, 'drawingProductPrices'>>(
    'GET_DRAWING_PRODUCT_PRICES',
  ),
};
