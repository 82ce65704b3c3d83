import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { logRequest } from '@/core/logging/logRequest';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import * as documents from './drawings.documents';

/**
 * Enters a drawing in a store. The token proves that the request comes from the real app, and is not logged. `onEntry`
 * is called as soon as the entry is known, which may be after the caller has stopped waiting.
 */
export function createInStoreDrawingEntry(
  drawingId: string,
  storeId: string,
  variantId: string,
  token: string,
  onEntry?: () => Promise<void>,
): Promise<DrawingEntry> {
  const receive = async (entry: DrawingEntry | null | undefined) => {
    if (entry) await onEntry?.();
    return entry ?? undefined;
  };
  const creation = sendVoskMutation({
    changeKey: `entry in drawing ${drawingId}`,
    values: { drawingId },
    isOneTime: true,
    updateLocation: true,
    async send() {
      const variables = { drawingId, storeId, variantId, token };
      const options = { updateLocation: true };
      const response = await requestVosk(documents.drawingEntryInStoreCreateMutation, variables, options);
      return receive(response?.drawingEntryInStoreCreate?.drawingEntry);
    },
    readOutcome: async () =>
      receive((await requestVosk(documents.drawingQuery, { id: drawingId }))?.drawing?.drawingEntry),
  });
  const data = { drawingId, storeId, variantId };
  return logRequest('createDrawingEntry', 'DRAWING_CREATE_DRAWING_ENTRY', creation, data);
}
