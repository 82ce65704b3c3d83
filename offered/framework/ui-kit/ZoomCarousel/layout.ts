import { Dimensions } from 'react-native';

/** The window's size at app start. Galleries keep their size when the device is rotated. */
export const WINDOW = Dimensions.get('window');

/** The current height of the screen, which the zoom covers. */
export const getScreenHeight = (): number => Dimensions.get('window').height;

export type GalleryLayoutProps = {
  /** The visible width of the neighboring pages. */
  peekSize?: number;
  /** The gap between the images, at least 1. */
  gapSize?: number;
  /** Centers the current page between the edges of its neighbors. */
  centerMode?: boolean;
};

export type GalleryLayout = {
  gap: number;
  /** The size of an image in the carousel, where all images are squares. */
  imageSize: number;
  /** The gap between the images in the zoom. It shrinks to `gap` when the zoom closes. */
  zoomGap: number;
  /** The distance from the start of an image in the zoom to the start of the next. */
  zoomStride: number;
};

/** Calculates the sizes of a carousel that is as wide as the window, and those of its zoom. */
export function layOutGallery({ centerMode, gapSize = 0, peekSize = 0 }: GalleryLayoutProps): GalleryLayout {
  if (!Number.isInteger(gapSize)) {
    console.error(`ZoomCarousel: gapSize must be an integer but got ${gapSize}`);
  }
  const gap = gapSize || 1;
  const pageWidth = WINDOW.width - (centerMode ? 2 * peekSize + gap : peekSize);
  const imageSize = pageWidth - gap;
  const zoomGap = (gap * WINDOW.width) / imageSize;
  return { gap, imageSize, zoomGap, zoomStride: WINDOW.width + zoomGap };
}
