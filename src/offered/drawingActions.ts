import { drawingDataSourcePromise } from '@/backend/drawings/drawingDataSource';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncGraphQLAction } from '@/core/store/asyncActions';
import { drawingActions } from '@/state/slices/drawingActions';
import { asyncAction } from './asyncActions';

export const clearDrawingEntry = (dispatch: Dispatch): void =>
  asyncAction(Promise.resolve(), drawingActions.clearDrawingEntry, dispatch, 'clearDrawingEntry');

async function fetchStores() {
  return (await drawingDataSourcePromise).getStores();
}

export async function getStores(dispatch: Dispatch): Promise<void> {
  await awaitableAsyncGraphQLAction(fetchStores(), drawingActions.getStores, dispatch, 'getStores');
}
