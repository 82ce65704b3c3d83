import type { ProductImage } from '@/theme/imageSizing';

/** An image or a video. A video shows the first image until it plays. */
export type GallerySlide = { id: number; src: ProductImage; poster?: ProductImage };

/**
 * Returns the slides of a gallery, the video first. Their ids are their positions, so that the visible slide stays in
 * place when the images change.
 */
export const toSlides = (images: readonly ProductImage[], video?: string): GallerySlide[] => {
  const imageSlides = images.map((src) => ({ src }));
  const slides = video ? [{ src: { uri: video }, poster: images[0] }, ...imageSlides] : imageSlides;
  return slides.map((slide, id) => ({ id, ...slide }));
};

const MIN_HEIGHT = 425;
/** The minimum width for `MIN_HEIGHT`. In narrower windows, that height would crop square images too much. */
const USUAL_WIDTH = 360;
/** Maximum height / width. Taller images would leave no space for the product's name. */
const MAX_RATIO = 1.6;

/** Returns the gallery's height: that of the flattest image, so that none is cropped at the sides, within limits. */
export function getGalleryHeight(images: readonly ProductImage[], width: number): number {
  const heights = images.flatMap((image) =>
    image.width && image.height ? (image.height / image.width) * width : [],
  );
  const minHeight = width < USUAL_WIDTH ? width : MIN_HEIGHT;
  return heights.length ? Math.max(minHeight, Math.min(...heights, width * MAX_RATIO)) : minHeight;
}
