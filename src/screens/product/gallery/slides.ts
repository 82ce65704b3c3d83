import type { ProductImage } from '@/theme/imageSizing';

/** An image or a video; a video has the first image behind it until it plays. */
export type GallerySlide = { id: number; src: ProductImage; poster?: ProductImage };

/** The slides of a gallery, the video first. Their ids are their places, so that a visible slide stays there. */
export const toSlides = (images: readonly ProductImage[], video?: string): GallerySlide[] => {
  const pictures = images.map((src) => ({ src }));
  const slides = video ? [{ src: { uri: video }, poster: images[0] }, ...pictures] : pictures;
  return slides.map((slide, id) => ({ id, ...slide }));
};

const MIN_HEIGHT = 425;
/** The least width with that height. In a narrower window, it would cut off too much of a square image's sides. */
const USUAL_WIDTH = 360;
/** The largest height, divided by the width. Higher images would leave no room for the product's name. */
const MAX_RATIO = 1.6;

/** The height of a gallery: that of the flattest image, so that none is cut off at its sides, but within limits. */
export function getStripHeight(images: readonly ProductImage[], width: number): number {
  const heights = images.flatMap((image) =>
    image.width && image.height ? (image.height / image.width) * width : [],
  );
  const least = width < USUAL_WIDTH ? width : MIN_HEIGHT;
  return heights.length ? Math.max(least, Math.min(...heights, width * MAX_RATIO)) : least;
}
