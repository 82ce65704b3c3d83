import { actionTypeGenerator } from '@/core/store/actionTypes';

const { async } = actionTypeGenerator('DRAWING');

export const drawingActions = {
  createDrawingEntry: async('CREATE_DRAWING_ENTRY'),
  clearDrawingEntry: async('CLEAR_DRAWING_ENTRY'),
  clearDrawing: async('CLEAR_DRAWING'),
  getStores: async('GET_STORES'),
  createDrawingCart: async('CREATE_CART'),
  getDrawingProductsPrices: async('GET_DRAWING_PRODUCT_PRICES'),
};
