import type { Money } from '@framework/storefront-api/schema.generated';
import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { drawingsShopifyDataSourcePromise } from '@/commerce/storefront/statelessDataSources';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncGraphQLAction } from '@/core/store/asyncActions';
import type { DrawingCartResponse, DrawingEntryResponse } from '@/records/loyalty/drawings';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import { drawingActions } from '@/state/slices/drawingActions';
import { normalizeVariant } from './conversions';
import * as documents from './drawings.documents';

/* The steps of entering a drawing. */

async function requestCart(...entry: [email: string, merchandiseId: string, title: string, planId?: string]) {
  const source = await drawingsShopifyDataSourcePromise();
  return source.createDrawingCart(...entry);
}

/** Creates the cart for an online entry. */
export const createDrawingCart = (
  dispatch: Dispatch,
  email: string,
  merchandiseId: string,
  productTitle: string,
  sellingPlanId?: string,
): Promise<DrawingCartResponse | undefined> =>
  awaitableAsyncGraphQLAction(
    requestCart(email, merchandiseId, productTitle, sellingPlanId),
    drawingActions.createDrawingCart,
    dispatch,
    'createDrawingCart',
    // The e-mail address is not logged.
    { merchandiseId, productTitle, sellingPlanId },
    true,
  );

function enterInStore(
  drawingId: string,
  storeId: string,
  variantId: string,
  token: string,
  onEntry?: () => Promise<void>,
) {
  const convertAndShow = async (entry: DrawingEntry | null | undefined) => {
    if (!entry) return undefined;
    const variant = entry.variant && normalizeVariant(entry.variant);
    await onEntry?.();
    return { drawingEntryInStoreCreate: { drawingEntry: { ...entry, drawingId, variant } } };
  };
  return sendVoskMutation({
    changeKey: `entry in drawing ${drawingId}`,
    isOneTime: true,
    updateLocation: true,
    async send() {
      const variables = { drawingId, storeId, variantId, token };
      const response = await requestVosk(documents.drawingEntryInStoreCreateMutation, variables, {
        updateLocation: true,
      });
      return convertAndShow(response?.drawingEntryInStoreCreate?.drawingEntry);
    },
    async readOutcome() {
      const response = await requestVosk(documents.drawingQuery, { id: drawingId });
      return convertAndShow(response?.drawing?.drawingEntry);
    },
  });
}

/**
 * Enters a drawing in a store. The token proves that the request comes from the real app, and is not logged. An entry
 * is shown as soon as it is known, which may be after the caller has stopped waiting.
 */
export const createInStoreDrawingEntry = (
  dispatch: Dispatch,
  drawingId: string,
  storeId: string,
  variantId: string,
  checkoutToken: string,
  onEntry?: () => Promise<void>,
): Promise<DrawingEntryResponse | undefined> =>
  awaitableAsyncGraphQLAction(
    enterInStore(drawingId, storeId, variantId, checkoutToken, onEntry),
    drawingActions.createDrawingEntry,
    dispatch,
    'createDrawingEntry',
    { drawingId, storeId, variantId },
    true,
  );

async function fetchPrices(productIds: readonly string[]) {
  const source = await drawingsShopifyDataSourcePromise();
  return source.fetchDrawingProductsPrices(productIds);
}

export const getDrawingProductsPrices = (
  dispatch: Dispatch,
  productIds: readonly string[],
): Promise<Record<string, Money> | undefined> =>
  awaitableAsyncGraphQLAction(
    fetchPrices(productIds),
    drawingActions.getDrawingProductsPrices,
    dispatch,
    'getDrawingProductsPrices',
    { productIds },
  );
