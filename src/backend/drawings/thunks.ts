import type { Money } from '@framework/storefront-api/schema.generated';
import { makeChange } from '@/backend/makeChange';
import { drawingsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { Dispatch } from '@/core/store/actionTypes';
import { asyncAction, awaitableAsyncGraphQLAction } from '@/core/store/asyncActions';
import type { DrawingCartAnswer, DrawingEntryAnswer } from '@/records/loyalty/drawings';
import { drawingActions } from '@/state/slices/drawingActions';
import { drawingDataSourcePromise } from './drawingDataSource';
import { convertInStoreEntry } from './inStoreEntry';

/** What happens to drawings, as the store learns of it. A failure is reported; that of an entry reaches its caller, too. */

async function fillCart(...entry: [email: string, merchandiseId: string, title: string, planId?: string]) {
  const source = await drawingsShopifyDataSourcePromise();
  return source.createDrawingCart(...entry);
}

/** The cart through which an entry is completed online. */
export const createDrawingCart = (
  dispatch: Dispatch,
  email: string,
  merchandiseId: string,
  productTitle: string,
  sellingPlanId?: string,
): Promise<DrawingCartAnswer | undefined> =>
  awaitableAsyncGraphQLAction(
    fillCart(email, merchandiseId, productTitle, sellingPlanId),
    drawingActions.createDrawingCart,
    dispatch,
    'createDrawingCart',
    // What is noted of it doesn't say for whom.
    { merchandiseId, productTitle, sellingPlanId },
    true,
  );

/** The drawings store's checkout has made the entry: the back-end will hear of it from there. */
export const createOnlineDrawingEntry = (dispatch: Dispatch): Promise<DrawingEntryAnswer | undefined> =>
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
    drawingActions.createDrawingEntry,
    dispatch,
    'createOnlineDrawingEntry',
  );

const enterInStore = (drawingId: string, storeId: string, variantId: string, token: string) =>
  makeChange({
    thing: `entry in drawing ${drawingId}`,
    isDoneOnce: true,
    updateLocation: true,
    async send() {
      const source = await drawingDataSourcePromise;
      const answer = await source.createInStoreDrawingEntry(drawingId, storeId, variantId, token);
      return convertInStoreEntry(answer?.drawingEntryInStoreCreate?.drawingEntry, drawingId);
    },
    async read() {
      const { data } = await (await drawingDataSourcePromise).getDrawing(drawingId);
      return convertInStoreEntry(data?.drawingEntry, drawingId);
    },
  });

/** The token attests that the app is genuine, and is noted nowhere. */
export const createInStoreDrawingEntry = (
  dispatch: Dispatch,
  drawingId: string,
  storeId: string,
  variantId: string,
  checkoutToken: string,
): Promise<DrawingEntryAnswer | undefined> =>
  awaitableAsyncGraphQLAction(
    enterInStore(drawingId, storeId, variantId, checkoutToken),
    drawingActions.createDrawingEntry,
    dispatch,
    'createDrawingEntry',
    { drawingId, storeId, variantId },
    true,
  );

export const clearDrawingEntry = (dispatch: Dispatch): void =>
  asyncAction(Promise.resolve(), drawingActions.clearDrawingEntry, dispatch, 'clearDrawingEntry');

async function readPrices(productIds: readonly string[]) {
  const source = await drawingsShopifyDataSourcePromise();
  return source.fetchDrawingProductsPrices(productIds);
}

export const getDrawingProductsPrices = (
  dispatch: Dispatch,
  productIds: readonly string[],
): Promise<Record<string, Money> | undefined> =>
  awaitableAsyncGraphQLAction(
    readPrices(productIds),
    drawingActions.getDrawingProductsPrices,
    dispatch,
    'getDrawingProductsPrices',
    { productIds },
  );

async function readStores() {
  return (await drawingDataSourcePromise).getStores();
}

export async function getStores(dispatch: Dispatch): Promise<void> {
  await awaitableAsyncGraphQLAction(readStores(), drawingActions.getStores, dispatch, 'getStores');
}
