import { keys } from '@/i18n/i18n';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { EntryMode } from '@/screens/drawings/entryModes';
import type { DrawingPhase } from '../drawingPhase';
import type { SelectedSize, SelectedStore } from '../entrySelection';

const strings = keys.drawing;

type EntryState = {
  /** The member's entry. Undefined until it is known whether there is one. */
  drawingEntry: PartialDrawingEntry | null | undefined;
  drawingType: EntryMode | undefined;
  phase: DrawingPhase;
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
};

function getLabel({ drawingEntry, drawingType, phase, selectedSize, selectedStore }: EntryState): string {
  if (drawingEntry) return drawingEntry.status === 'WON' ? strings.drawingWon : strings.drawingEntered;
  if (phase === 'ended') return strings.drawingEnded;
  if (!selectedSize?.value) return strings.sizeSelect;
  return drawingType === 'ONLINE' || selectedStore ? strings.enterDrawing : strings.storeSelect;
}

/**
 * Returns the text of the button below a drawing, and whether it is disabled. There is no button before the drawing
 * starts.
 */
export function getEntryButton(state: EntryState): { label: string; isDisabled: boolean } | undefined {
  const { drawingEntry, phase } = state;
  if (phase === 'upcoming') return undefined;
  const label = getLabel(state);
  return { isDisabled: phase === 'ended' || drawingEntry !== null || label === strings.storeSelect, label };
}
