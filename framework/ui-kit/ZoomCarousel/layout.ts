import { Dimensions } from 'react-native';

/** As the app was started: galleries keep their measures when the device is turned. */
export const WINDOW = Dimensions.get('window');

/** What opens over the whole screen is as high as that is now. */
export const getScreenHeight = (): number => Dimensions.get('window').height;

export type LayoutProps = {
  /** How much of the neighbouring pages shows. */
  peekSize?: number;
  /** Between the pictures; 1 at least. */
  gapSize?: number;
  /** The page on show is in the middle, with an edge on both sides. */
  centerMode?: boolean;
};

export type GalleryLayout = {
  gap: number;
  /** Of a picture in the carousel, which is a square. */
  pictureSize: number;
  /** Between the pictures at their full size. It shrinks to `gap` with them. */
  zoomGap: number;
  /** From the start of a picture to that of the next, at their full size. */
  zoomStride: number;
};

/** The carousel is as wide as the window. */
export function layOutGallery({ centerMode, gapSize = 0, peekSize = 0 }: LayoutProps): GalleryLayout {
  if (!Number.isInteger(gapSize)) {
    console.error(`ZoomCarousel: gapSize must be an integer but got ${gapSize}`);
  }
  const gap = gapSize || 1;
  const pageWidth = WINDOW.width - (centerMode ? 2 * peekSize + gap : peekSize);
  const pictureSize = pageWidth - gap;
  const zoomGap = (gap * WINDOW.width) / pictureSize;
  return { gap, pictureSize, zoomGap, zoomStride: WINDOW.width + zoomGap };
}
