import type { Money } from '@framework/storefront-api/schema.generated';
import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import * as drawingsStore from '@/commerce/storefront/drawingsStore';
import { logRequest } from '@/core/logging/logRequest';
import type { DrawingCartResponse, DrawingEntryResponse } from '@/records/loyalty/drawings';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import { normalizeVariant } from './conversions';
import * as documents from './drawings.documents';

/* The steps of entering a drawing. */

/** Creates the cart for an online entry. */
export const createDrawingCart = (
  email: string,
  merchandiseId: string,
  productTitle: string,
  sellingPlanId?: string,
): Promise<DrawingCartResponse | undefined> =>
  logRequest(
    'createDrawingCart',
    'DRAWING_CREATE_CART',
    drawingsStore.createDrawingCart(email, merchandiseId, productTitle, sellingPlanId),
    // The e-mail address is not logged.
    { merchandiseId, productTitle, sellingPlanId },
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
  drawingId: string,
  storeId: string,
  variantId: string,
  checkoutToken: string,
  onEntry?: () => Promise<void>,
): Promise<DrawingEntryResponse | undefined> =>
  logRequest(
    'createDrawingEntry',
    'DRAWING_CREATE_DRAWING_ENTRY',
    enterInStore(drawingId, storeId, variantId, checkoutToken, onEntry),
    { drawingId, storeId, variantId },
  );

export const getDrawingProductsPrices = (
  productIds: readonly string[],
): Promise<Record<string, Money> | undefined> =>
  logRequest(
    'getDrawingProductsPrices',
    'DRAWING_GET_DRAWING_PRODUCT_PRICES',
    drawingsStore.fetchDrawingProductsPrices(productIds),
    { productIds },
  );
