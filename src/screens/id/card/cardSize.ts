import { getImageForPlace } from '@/theme/imageSizing';

/** The sizes of the member's card, in layout points. */

/** The card's width, divided by its height. */
export const CARD_ASPECT_RATIO = 1.625;
export const CARD_BORDER_RADIUS = 12;
/** Taken off the height that the width of the screen would allow. */
export const CARD_HORIZONTAL_PADDING = 20;
export const CARD_MAX_HEIGHT = 272;

/** The time in which the light goes round the card once. */
export const SHIMMER_DURATION_MS = 6000;
/** The distance that the light reaches beyond the card's edge. */
export const SHIMMER_OVERLAY_BLEED = 26;

/** The height that the header has for the card, without the inset at the top of the screen. */
const ROOM = 252;

export const getCardHeight = (screenWidth: number, topInset: number): number =>
  Math.min(screenWidth / CARD_ASPECT_RATIO - CARD_HORIZONTAL_PADDING, CARD_MAX_HEIGHT, ROOM + topInset);

/** The address of a card's image in the width in which it is rendered. A video has only one. */
export const getCardImage = (uri: string, width: number): string =>
  getImageForPlace(uri, { height: width / CARD_ASPECT_RATIO, isWhole: true, width });
