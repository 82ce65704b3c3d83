/** The member's card, in layout points. */

/** Its width over its height. */
export const CARD_ASPECT_RATIO = 1.625;
export const CARD_BORDER_RADIUS = 12;
/** How much less high it is than the width of the screen would allow. */
export const CARD_HORIZONTAL_PADDING = 20;
export const CARD_MAX_HEIGHT = 272;

/** How long the light takes to go round the card once. */
export const SHIMMER_DURATION_MS = 6000;
/** How far it shines beyond the edge. */
export const SHIMMER_OVERLAY_BLEED = 26;

/** What the header has for the card, besides what the device keeps free at the top. */
const ROOM = 252;

export const getCardHeight = (screenWidth: number, topInset: number): number =>
  Math.min(screenWidth / CARD_ASPECT_RATIO - CARD_HORIZONTAL_PADDING, CARD_MAX_HEIGHT, ROOM + topInset);
