import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import { requestVosk } from '@/backend/client/requestVosk';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import { storeFragment } from '@/records/loyalty/commonFragments';
import { createDocument } from '@/records/loyalty/createDocument';
import type { Dispatch } from './actionTypes';
import { asyncAction } from './asyncActions';
import { awaitableAsyncGraphQLAction } from './awaitableActions';
import { type DrawingEntryResponse, drawingSliceActions, type StoresResponse } from './drawingSlice';

export const clearDrawingEntry = (dispatch: Dispatch): void =>
  asyncAction(Promise.resolve(), drawingSliceActions.clearDrawingEntry, dispatch, 'clearDrawingEntry');

const storesQuery: TypedDocument<StoresResponse, object> = createDocument(
  `query stores {
  stores(sortKey: MANUAL) { nodes { ...Store } }
}`,
  storeFragment,
);

export async function getStores(dispatch: Dispatch): Promise<void> {
  await awaitableAsyncGraphQLAction(
    requestVosk(storesQuery),
    drawingSliceActions.getStores,
    dispatch,
    'getStores',
  );
}

/** Adds an online entry to the Redux store. The back-end receives the entry from the drawings store's checkout. */
export const createOnlineDrawingEntry = (dispatch: Dispatch): Promise<DrawingEntryResponse | undefined> =>
  awaitableAsyncGraphQLAction(
    Promise.resolve({
      drawingEntryInStoreCreate: {
        drawingEntry: {
          __typename: 'DrawingEntry',
          id: '',
          drawing: {},
          status: DRAWING_ENTRY_STATUS.registered,
        },
      },
    }),
    drawingSliceActions.createDrawingEntry,
    dispatch,
    'createOnlineDrawingEntry',
  );
