import { getImageURIForSlot } from '@/theme/imageSizing';

/* The sizes of the member's card, in points. */

/** Width / height. */
export const CARD_ASPECT_RATIO = 1.625;
export const CARD_BORDER_RADIUS = 12;
/** Subtracted from the height that the screen width would allow. */
const CARD_HORIZONTAL_PADDING = 20;
const CARD_MAX_HEIGHT = 272;

/** The time of one turn of the glow around the card. */
export const SHIMMER_DURATION_MS = 6000;
/** How far the glow reaches beyond the card's edge. */
export const SHIMMER_OVERLAY_BLEED = 26;

/** The height available for the card in the header, without the top inset. */
const AVAILABLE_HEIGHT = 252;

export const getCardHeight = (screenWidth: number, topInset: number): number =>
  Math.min(
    screenWidth / CARD_ASPECT_RATIO - CARD_HORIZONTAL_PADDING,
    CARD_MAX_HEIGHT,
    AVAILABLE_HEIGHT + topInset,
  );

/** Returns the URL of a card's image in the rendered width. Videos have only one size. */
export const getCardImage = (uri: string, width: number): string =>
  getImageURIForSlot(uri, { height: width / CARD_ASPECT_RATIO, isContained: true, width });
