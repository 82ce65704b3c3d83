import { getVoskCustomerId } from '@/backend/client/secureItems';
import type { DrawingReduced } from '@/backend/records/records.generated';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import { logError } from '@/core/logging/console';
import { getEnteredDrawings, removeEnteredDrawing } from './enteredDrawings';
import { type DrawingsPage, type MyDrawingsPage, mapDrawings, mapMyDrawings } from './pages';

/**
 * Shows what was entered a moment ago as registered, until the back-end knows the entry: from then on the device's own
 * record of it is not needed.
 */
async function createMarker(): Promise<(drawing: DrawingReduced) => DrawingReduced> {
  const customerId = await getVoskCustomerId();
  const records = await getEnteredDrawings(customerId);
  const enteredIds = new Set(records.map(({ drawingId }) => drawingId));
  return ({ drawingEntry, product, ...drawing }) => {
    const isEntered = enteredIds.has(drawing.id);
    if (isEntered && drawingEntry && customerId) {
      removeEnteredDrawing(customerId, drawing.id).catch(logError);
    }
    return {
      ...drawing,
      drawingEntry: isEntered ? { ...drawingEntry, status: DRAWING_ENTRY_STATUS.registered } : drawingEntry,
      product: product && { ...product, variants: { nodes: product.variants?.nodes ?? [] } },
    };
  };
}

export async function convertDrawingsResponse(
  page: DrawingsPage | undefined,
): Promise<DrawingsPage | undefined> {
  const mark = await createMarker();
  return page?.drawings.edges ? mapDrawings({ drawings: page.drawings }, mark) : undefined;
}

export async function convertMyDrawingsResponse(
  page: MyDrawingsPage | undefined,
): Promise<MyDrawingsPage | undefined> {
  const mark = await createMarker();
  return page?.drawingEntries.edges
    ? mapMyDrawings({ drawingEntries: page.drawingEntries }, mark)
    : undefined;
}
