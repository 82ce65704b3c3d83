import type { ImageSize } from '@platform/media/cachedImage.types';

/** The size at which an image is rendered, in points. It covers that area or, if `isContained`, is contained in it. */
export type TargetSize = ImageSize & { isContained: boolean };

type ResizeImage = (url: string, size: TargetSize) => string;

let resizeImage: ResizeImage = (url) => url;

/** Returns the URL of an image resized for `size`, or the original URL if the host can't resize images. */
export const getSizedImageUrl: ResizeImage = (url, size) => resizeImage(url, size);

export function registerImageResizer(implementation: ResizeImage): void {
  resizeImage = implementation;
}
