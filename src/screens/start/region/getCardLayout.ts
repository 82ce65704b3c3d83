import type { AnchorRect } from './measureAnchor';

const MARGIN = 12;
const BELOW = 8;

/** The card's room: below what was pressed and within the screen, else in the middle. */
export function getCardLayout(screenWidth: number, screenHeight: number, anchor?: AnchorRect) {
  const room = screenWidth - 2 * MARGIN;
  const width = Math.min(360, room, Math.max(300, (anchor?.width ?? 0) + 26));
  const maxHeight = 0.88 * screenHeight;
  if (!anchor) {
    return {
      left: Math.max((screenWidth - width) / 2, MARGIN),
      maxHeight,
      top: Math.max((screenHeight - 340) / 2, MARGIN),
      width,
    };
  }
  return {
    left: Math.min(Math.max(anchor.x, MARGIN), screenWidth - width - MARGIN),
    maxHeight,
    top: Math.max(BELOW, anchor.y + BELOW),
    width,
  };
}
