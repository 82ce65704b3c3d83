import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { combineReducers, legacy_createStore } from 'redux';
import { injectStore } from '@/shell/launch/injectStore';
import { reducers } from '@/state/store';
import { successAPIResult } from './apiResult';
import { clearDrawingEntry, createOnlineDrawingEntry, getStores } from './drawingActions';
import { drawingEntrySelector, storesSelector } from './drawingSelectors';
import { drawing, drawingSliceActions } from './drawingSlice';

const services = connectApp();
const store = legacy_createStore(combineReducers({ ...reducers, drawing }));

test('a global store with drawings has the physical stores, and the last entry until it is cleared', async () => {
  injectStore();
  await authorizeCustomer(services, 'june@corla.test');
  await getStores(store.dispatch);
  expect(storesSelector(store.getState())).toContainEqual(expect.objectContaining({ name: 'Harbor Street' }));

  await createOnlineDrawingEntry(store.dispatch);
  expect(drawingEntrySelector(store.getState())).toMatchObject({ status: 'REGISTERED' });
  clearDrawingEntry(store.dispatch);
  expect(drawingEntrySelector(store.getState())).toBeUndefined();
});

test('prices of drawings are merged', () => {
  const { done, start } = drawingSliceActions.getDrawingProductsPrices;
  store.dispatch({ type: done, value: { a: 1, b: 2 } });
  store.dispatch({ type: start });
  store.dispatch({ type: done, value: { b: 3 } });
  expect(store.getState().drawing.drawingProductPrices).toEqual(successAPIResult({ a: 1, b: 3 }));
});
