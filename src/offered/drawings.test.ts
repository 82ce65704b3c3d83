import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { createOnlineDrawingEntry } from '@/backend/drawings/entryRequests';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { clearDrawingEntry, getStores } from './drawingActions';
import { drawingEntrySelector, storesSelector } from './drawingSelectors';

const services = connectApp();

test('the global store has the physical stores, and the last entry until it is cleared', async () => {
  injectStore(store);
  await authorizeCustomer(services, 'june@corla.test');
  await getStores(store.dispatch);
  expect(storesSelector(store.getState())).toContainEqual(expect.objectContaining({ name: 'Harbor Street' }));

  await createOnlineDrawingEntry(store.dispatch);
  expect(drawingEntrySelector(store.getState())).toMatchObject({ status: 'REGISTERED' });
  clearDrawingEntry(store.dispatch);
  expect(drawingEntrySelector(store.getState())).toBeUndefined();
});
