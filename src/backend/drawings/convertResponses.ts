import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { readJustEntered } from './enteredDrawings';
import { type DrawingsPage, type MyDrawingsPage, mapDrawings, mapMyDrawings } from './pages';

/** Shows what was entered a moment ago as registered. */
async function createMarker(): Promise<(drawing: DrawingReduced) => DrawingReduced> {
  const isJustEntered = await readJustEntered();
  return ({ product, ...drawing }) => ({
    ...drawing,
    drawingEntry: isJustEntered(drawing)
      ? { ...drawing.drawingEntry, status: DRAWING_ENTRY_STATUS.registered }
      : drawing.drawingEntry,
    product: product && { ...product, variants: { nodes: product.variants?.nodes ?? [] } },
  });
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
