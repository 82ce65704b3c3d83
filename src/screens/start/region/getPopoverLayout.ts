import type { AnchorRect } from './measureAnchor';

const MARGIN = 12;
const ANCHOR_GAP = 8;

/** Positions a card below its anchor and within the screen, or centers it if it has no anchor. */
export function getPopoverLayout(screenWidth: number, screenHeight: number, anchor?: AnchorRect) {
  const availableWidth = screenWidth - 2 * MARGIN;
  const width = Math.min(360, availableWidth, Math.max(300, (anchor?.width ?? 0) + 26));
  const left = anchor
    ? Math.min(Math.max(anchor.x, MARGIN), screenWidth - width - MARGIN)
    : Math.max((screenWidth - width) / 2, MARGIN);
  const top = anchor
    ? Math.max(ANCHOR_GAP, anchor.y + ANCHOR_GAP)
    : Math.max((screenHeight - 340) / 2, MARGIN);
  // Choices beyond the bottom edge can be scrolled to.
  const maxHeight = Math.min(0.88 * screenHeight, screenHeight - top - MARGIN);
  return { left, maxHeight, top, width };
}
