import { keys } from '@/i18n/i18n';
import type { EnteredDrawing } from '@/records/loyalty/drawings';
import type { SelectedSize, SelectedStore } from '../DrawingDetailsContext';
import type { EntryMode, Phase } from '../shownDrawing';

const texts = keys.drawing;

type Facts = {
  drawingEntry: EnteredDrawing | null;
  drawingType: EntryMode;
  isEntered: boolean;
  isEntryStatusReady: boolean;
  phase: Phase;
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
};

function getLabel({ drawingEntry, drawingType, isEntered, selectedSize, selectedStore }: Facts): string {
  if (drawingEntry?.status === 'WON') return texts.drawingWon;
  if (isEntered) return texts.drawingEntered;
  if (!selectedSize?.value) return texts.sizeSelect;
  return drawingType === 'ONLINE' || selectedStore ? texts.enterDrawing : texts.storeSelect;
}

/** What the button under a drawing says, and whether it can be pressed. There is none before the drawing begins. */
export function getEntryButton(facts: Facts): { label: string; isDisabled: boolean } | undefined {
  const { isEntered, isEntryStatusReady, phase } = facts;
  if (phase === 'upcoming') return undefined;
  const label = getLabel(facts);
  const isDisabled = phase === 'ended' || !isEntryStatusReady || isEntered || label === texts.storeSelect;
  return { isDisabled, label };
}
