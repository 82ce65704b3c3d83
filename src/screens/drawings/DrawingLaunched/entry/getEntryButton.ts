import { keys } from '@/i18n/i18n';
import type { EnteredDrawing } from '@/records/loyalty/drawings';
import type { EntryMode } from '@/screens/drawings/entryModes';
import type { SelectedSize, SelectedStore } from '../DrawingDetailsContext';
import type { Phase } from '../phase';

const texts = keys.drawing;

type Facts = {
  /** The member's entry. Undefined until the app knows whether there is one. */
  drawingEntry: EnteredDrawing | null | undefined;
  drawingType: EntryMode | undefined;
  phase: Phase;
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
};

function getLabel({ drawingEntry, drawingType, phase, selectedSize, selectedStore }: Facts): string {
  if (drawingEntry) return drawingEntry.status === 'WON' ? texts.drawingWon : texts.drawingEntered;
  if (phase === 'ended') return texts.drawingEnded;
  if (!selectedSize?.value) return texts.sizeSelect;
  return drawingType === 'ONLINE' || selectedStore ? texts.enterDrawing : texts.storeSelect;
}

/** The text of the button under a drawing, and whether it can be pressed. There is none before the drawing begins. */
export function getEntryButton(facts: Facts): { label: string; isDisabled: boolean } | undefined {
  const { drawingEntry, phase } = facts;
  if (phase === 'upcoming') return undefined;
  const label = getLabel(facts);
  return { isDisabled: phase === 'ended' || drawingEntry !== null || label === texts.storeSelect, label };
}
